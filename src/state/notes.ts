import { useState } from 'react'
import { Nav } from '@/utils/navigation'
import { useController } from './registry'

const idsIn = (record: unknown) => [record].flat().map((one) => (one as { id?: unknown } | null)?.id)

/** What is written for the decisions of a page, until they are made: also after one that has failed. */
export class Notes {
  private texts: Record<string, string> = {}

  constructor(readonly page: string) {}

  /** Comes back after the session's end. */
  get written() {
    return Object.keys(this.texts).length ? { ...this.texts } : undefined
  }
  resume(written: Record<string, string>) {
    Object.assign(this.texts, written)
  }

  /** What was written about one member is not sent for the next. */
  on(label: string, record: unknown) {
    const key = [label, ...idsIn(record)].join()
    return {
      text: this.texts[key],
      keep: (text: string) => {
        if (text) this.texts[key] = text
        else delete this.texts[key]
      },
      drop: () => {
        delete this.texts[key]
      },
    }
  }
}

/** Those of the open page: another one may show the same level or number of somebody else. */
export function useNotes() {
  const [{ name, arg }] = useState(() => Nav.opened().at(-1) ?? { name: '', arg: undefined })
  return useController(Notes, JSON.stringify([name, arg]))
}
