/** Phones have all code in one bundle. */
export const fetchSharedCodeLater = () => {};
