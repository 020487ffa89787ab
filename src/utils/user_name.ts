/** A user name as it may be typed: "@" and at most 30 letters. */
export const asUserName = (text: string) => {
  const name = text.replace(/[^\w.]/g, '').slice(0, 30)
  return name && `@${name}`
}
