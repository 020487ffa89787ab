type Json = Record<string, unknown>

/** Without these a record is not known, or its owner not let in. */
const needed =
  /id$|^(user|model|id_|is_|can_|hak_|_?key|data|url|image|type|tipe|status|nama$|name$|.*poin$|.*token$|permission|role|jenis)|type$/i

const hashOf = (text: string) => [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) >>> 0, 7)

const isNothing = (value: unknown) =>
  value == null || value === '' || (typeof value === 'object' && !Object.keys(value).length)

/** One optional value in five is missing, another one in each endpoint, and always the same. */
function sparseRecord(record: Json, path: string, isRow: boolean): Json {
  const own = `${record.id ?? record.key ?? ''}`
  const left = Object.entries(record)
    .filter(([key, value]) => needed.test(key) || typeof value === 'object' || hashOf(path + own + key) % 5)
    .map(([key, value]) => [key, sparse(value, path)] as const)
    .filter(([, value]) => !isNothing(value))
  // A row number of the back end's own, beside the key by which the record is known.
  const row = isRow && left.length && !('id' in record) ? { id: 900_000 + (hashOf(JSON.stringify(left)) % 90_000) } : {}
  return { ...row, ...Object.fromEntries(left) }
}

function sparse(value: unknown, path: string, isRow = false): unknown {
  if (Array.isArray(value)) return value.map((item) => sparse(item, path, true))
  return typeof value === 'object' && value !== null ? sparseRecord(value as Json, path, isRow) : value
}

/** What a back end answers that keeps no more than it must. */
export function sparseAnswer(body: object, path: string) {
  if (!('data' in body)) return body
  const data = sparse(body.data, path)
  return { ...body, data: isNothing(data) ? null : data }
}
