export const camelcase = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase()

/** Abbreviations such as "S.Pd." stay as they are written. */
export const camelcaseTitle = (text: string) =>
  text
    .split(' ')
    .map((word) => (word.split('.').length > 2 ? word : camelcase(word)))
    .join(' ')
