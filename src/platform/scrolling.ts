/** Whether a list is scrolling. Always false on phones: scripts have their own thread there and can't slow it down. */
export const isScrolling = () => false
