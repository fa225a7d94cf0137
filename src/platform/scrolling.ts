/** Whether a list is on its way. On phones that disturbs nobody: scripts have their own thread there. */
export const isScrolling = () => false
