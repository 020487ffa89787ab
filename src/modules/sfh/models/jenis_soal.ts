import type { Jawaban, Pilihan, Quiz, SubMateri, UploadJawabanModel } from './materi_model'

/** The options that a member has chosen in an item, each by the line for which it stands. */
export type Dipilih = ReadonlyMap<string, string>
type Rows = UploadJawabanModel['jawaban']

/** How an item is answered. */
type Jenis = {
  /** What was chosen when these answers were saved. */
  restore: (soal: SubMateri, saved: Jawaban[]) => [line: string, option: string][]
  rows: (soal: SubMateri, dipilih: Dipilih) => Rows
  /** Whether each line needs an answer. */
  isWhole?: boolean
}

/** For items that are answered as a whole. */
export const SATU = ''

export const benarSalah: Pilihan[] = [
  { id: 'false', label: 'Salah' },
  { id: 'true', label: 'Benar' },
]

/** Back ends save some answers by their id, and others by their words. */
const optionOf = (pilihan: Pilihan[], saved: string, key: 'id' | 'label') =>
  pilihan.find((option) => option[key] === saved) ??
  pilihan.find((option) => option[key === 'id' ? 'label' : 'id'] === saved)

type Lines = {
  optionsOf: (soal: SubMateri, line: Quiz) => Pilihan[]
  savedAs: 'id' | 'label'
  sentAs?: 'id' | 'label'
  isWhole: boolean
}
const perLine = ({ optionsOf, savedAs, sentAs = 'id', isWhole }: Lines): Jenis => ({
  isWhole,
  restore: (soal, saved) =>
    saved.flatMap(({ quiz_id, pilihan_id }) => {
      const line = soal.quiz.find(({ id }) => id === quiz_id)
      // An option that is no longer offered stays, so that the member sees what was answered.
      return line && pilihan_id
        ? [[line.id, optionOf(optionsOf(soal, line), pilihan_id, savedAs)?.id ?? pilihan_id]]
        : []
    }),
  rows: (soal, dipilih) =>
    soal.quiz.flatMap((line) => {
      const id = dipilih.get(line.id)
      if (id === undefined) return []
      return [{ quiz_id: line.id, pilihan_id: optionOf(optionsOf(soal, line), id, 'id')?.[sentAs] ?? id }]
    }),
})

const pool = (soal: SubMateri) => soal.pilihan
const matching = perLine({ optionsOf: pool, savedAs: 'label', isWhole: true })

const jenis: Record<string, Jenis> = {
  pg: {
    restore: ({ pilihan }, saved) =>
      saved.flatMap(({ pilihan_id }) => {
        const option = optionOf(pilihan, pilihan_id, 'id')
        return option ? [[SATU, option.id]] : []
      }),
    rows: (_, dipilih) => [...dipilih.values()].map((pilihan_id) => ({ quiz_id: null, pilihan_id })),
  },
  'multiple-select': {
    restore: ({ pilihan }, saved) =>
      saved.flatMap(({ pilihan_id }) => {
        const option = optionOf(pilihan, pilihan_id, 'label')
        return option ? [[option.id, option.id]] : []
      }),
    rows: ({ pilihan }, dipilih) =>
      pilihan.filter(({ id }) => dipilih.has(id)).map(({ id }) => ({ quiz_id: id, pilihan_id: id })),
  },
  'true-false': perLine({ optionsOf: () => benarSalah, savedAs: 'id', isWhole: true }),
  // Options of one line may have the ids of those of another.
  assesment: perLine({ optionsOf: (_, line) => line.pilihan, savedAs: 'id', isWhole: false }),
  matching,
  'mix-match': matching,
  'select-matching': perLine({ optionsOf: pool, savedAs: 'label', sentAs: 'label', isWhole: true }),
}

/** Whether there is anything to answer: the others are read, heard or leafed through. */
export const isSoal = (type: string) => Object.hasOwn(jenis, type)
export const isMatching = (type: string) => ['matching', 'mix-match', 'select-matching'].includes(type)

export const restore = (soal: SubMateri) =>
  isSoal(soal.type_soal) ? (jenis[soal.type_soal]?.restore(soal, soal.jawaban ?? []) ?? []) : []

/** What is sent, or nothing where an answer is missing. */
export function rowsOf(soal: SubMateri, dipilih: Dipilih): Rows | undefined {
  if (!isSoal(soal.type_soal)) return []
  const { rows, isWhole } = jenis[soal.type_soal] as Jenis
  const sent = rows(soal, dipilih)
  return sent.length < (isWhole ? soal.quiz.length : 1) ? undefined : sent
}
