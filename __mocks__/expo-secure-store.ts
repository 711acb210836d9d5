const slots = new Map<string, string>();

export const AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY = 1;
export const WHEN_PASSCODE_SET_THIS_DEVICE_ONLY = 3;
export const getItemAsync = async (slot: string) => slots.get(slot) ?? null;
export const setItemAsync = async (slot: string, value: string) => void slots.set(slot, value);
export const deleteItemAsync = async (slot: string) => void slots.delete(slot);
export const canUseBiometricAuthentication = () => true;
