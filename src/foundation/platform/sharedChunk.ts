// Native builds have a single bundle.
export const fetchSharedCode = async () => {};
export const fetchSharedCodeLater = () => {};
