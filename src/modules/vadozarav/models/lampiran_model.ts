/** A document that "/lampiran-page" shows. */
export type LampiranModel = {
  url: string
  /** The name under which it is saved. */
  title: string
}
