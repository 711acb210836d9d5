// Phones have all code in one bundle.
export const fetchSharedCode = async () => {};
export const fetchSharedCodeLater = () => {};
