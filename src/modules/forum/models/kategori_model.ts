import { custom, readAll, record, required, text } from '@/state/record'

/** What a thread is about, with the closer subjects in it. */
export interface KategoriModel {
  _id: string
  name: string
  children: KategoriModel[]
}

const fields = record({
  _id: required(text()),
  name: text(''),
  children: custom((value): KategoriModel[] => readAll(value ?? [], KategoriModel.fromJson)),
})

export const KategoriModel = { fromJson: (json: unknown): KategoriModel => fields.fromJson(json) }
