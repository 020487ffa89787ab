import { Remote } from '@/state/remote'
import { pointIn } from '@/utils/map_point'
import type { LokasiModel } from '../models/lokasi_model'
import { LokasiRepository } from '../services/lokasi_repository'

/** A place without an address is one that nobody has chosen. */
export const pointOf = ({ alamat, alamat_latitude, alamat_longitude }: LokasiModel) =>
  alamat ? pointIn(`${alamat_latitude}, ${alamat_longitude}`) : undefined

/** The seat of an organisation, as its profile shows it. */
export class LokasiController {
  readonly lokasi = new Remote(() => new LokasiRepository().getLokasi(this.id))

  constructor(private readonly id: string) {}
}
