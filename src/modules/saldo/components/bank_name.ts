/** The back end names a way to pay as its own code does. */
export const bankName = (bank: string) => bank.replace(/[^a-z\d]+/gi, ' ').toUpperCase()
