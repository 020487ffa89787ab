const webAddress = /^((https?|ftps?):\/\/)?[\w.-]+\.[a-z]{2,6}(:\d{1,5})?(\/\S*)?$/i

/** The member whose card this is. A code holds the number, or an address that ends with it. */
export const memberIdOf = (code: string) =>
  webAddress.test(code) ? code.slice(code.lastIndexOf('/') + 1) : code.padStart(9, '0')
