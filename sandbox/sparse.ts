type Json = Record<string, unknown>

/** Without these a record is not known, or its owner not let in. */
const needed =
  /id$|^(user|model|data|url|type|tipe|status|nama|name|roles?|permissions?)$|^(id_|is_|can_|hak_|_?key)|(poin|token|type|name)$/i

const hashOf = (text: string) => [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) >>> 0, 7)

const isNothing = (value: unknown) =>
  value == null || value === '' || (typeof value === 'object' && !Object.keys(value).length)

/**
 * One optional value in five is missing, another one in each endpoint, and always the same. The first row of a list, with
 * all that it holds, is bare: it has none.
 */
function sparseRecord(record: Json, path: string, isBare: boolean, isRow: boolean): Json {
  const own = `${record.id ?? record.key ?? ''}`
  // Of a photo, say, nothing is left without its address.
  const isAll = Object.keys(record).filter((key) => key !== 'id').length === 1
  const left = Object.entries(record)
    .filter(
      ([key, value]) =>
        isAll || needed.test(key) || (!isBare && (typeof value === 'object' || hashOf(path + own + key) % 5)),
    )
    .map(([key, value]) => [key, sparse(value, path, isBare)] as const)
    .filter(([, value]) => !isNothing(value))
  // A row number of the back end's own, beside the key by which the record is known.
  const row = isRow && left.length && !('id' in record) ? { id: 900_000 + (hashOf(JSON.stringify(left)) % 90_000) } : {}
  return { ...row, ...Object.fromEntries(left) }
}

function sparse(value: unknown, path: string, isBare = false, isRow = false): unknown {
  if (Array.isArray(value)) return value.map((item, index) => sparse(item, path, isBare || !index, true))
  return typeof value === 'object' && value !== null ? sparseRecord(value as Json, path, isBare, isRow) : value
}

/** What a back end answers that keeps no more than it must. */
export function sparseAnswer(body: object, path: string) {
  if (!('data' in body)) return body
  const data = sparse(body.data, path)
  return { ...body, data: isNothing(data) ? null : data }
}
