/** What a button says that cannot be pressed now. Phones have it from the missing action. */
export const whenOff = (_isOff: boolean) => ({})
