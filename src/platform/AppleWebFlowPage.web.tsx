export const AppleWebFlowPage = () => null
