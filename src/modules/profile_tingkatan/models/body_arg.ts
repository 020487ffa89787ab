import { type GugusType, gugus } from '@/constants/type/gugus_type'
import { custom, type RecordOf, record } from '@/state/record'

/** The number of an organisation. It becomes part of the path of requests, so an address may hold nothing else. */
export const bodyId = custom((value) => {
  if (!/^\d+$/.test(`${value}`)) throw new Error('harus nomor organisasi')
  return `${value}`
})

export const bodyType = custom((value) => {
  if (!Object.hasOwn(gugus, `${value}`)) throw new Error('harus jenis organisasi')
  return value as GugusType
})

/** What a page of an organisation is opened with where its kind makes a difference. */
export const BodyArg = record({ id: bodyId, type: bodyType })
export type BodyArg = RecordOf<typeof BodyArg>
