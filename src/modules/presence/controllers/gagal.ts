/** Says what has failed, and why. */
export const gagal =
  (what: string) =>
  ({ message }: Error) =>
    `${what}\n${message}`
