import { KnownRecords } from '@/state/known_records'
import type { Model } from '@/state/record'

/** An article, a book or a video: its page finds it by the key of the post that carries it. */
type Carried = { id: number; id_document_tweet: string; title: string }

const WITHOUT_POST = '~'
/** Nobody can react to what no post carries. */
export const isPost = (key: string) => !key.startsWith(WITHOUT_POST)

/** Notes each record that is read, for its page. What no post carries cannot be loaded again, but read all the same. */
export function carried<T extends Carried>(model: Model<T> & { absentIn(json: object): string[] }) {
  const noted = new KnownRecords<T>()
  return {
    find: noted.find,
    fromJson(json: unknown) {
      const record = model.fromJson(json)
      const key = record.id_document_tweet || `${WITHOUT_POST}${record.id} ${record.title}`
      const known = noted.find(key)
      // An answer that says nothing of the text, for one, does not take it away.
      const kept =
        known && Object.fromEntries(model.absentIn(json as object).map((field) => [field, known[field as keyof T]]))
      return noted.note(key, { ...record, ...kept, id_document_tweet: key })
    },
    /** As the back end has it now. */
    async load(key: string, ask: (key: string) => Promise<T>) {
      if (isPost(key)) return ask(key)
      const known = noted.find(key)
      if (!known) throw new Error('Data tidak ditemukan')
      return known
    },
  }
}
