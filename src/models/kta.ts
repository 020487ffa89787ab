/** What a membership card shows. `userId` stands on the own one, which the device keeps. */
export type Kta = {
  id: number
  userId?: string
  nama: string
  nta: string
  golongan?: string
  pangkalan?: string
  foto?: string
  jenis_kta: string
}
