/** A document by its name and its address, on the network or on the phone. */
export type FileModel = { id?: number; name?: string; file?: string }
