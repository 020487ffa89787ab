import dayjs from 'dayjs'
import { Platform } from 'react-native'
import { type HeldFile, isPicked, shownFile } from '@/models/file_model'
import { makeFile, type PickedFile, readBase64, saveToDownloads } from '@/platform/files'
import { runAction } from '@/state/run_action'
import { extensionOf, safeName, uniqueName } from '@/utils/file_names'
import { MessageUtils } from '@/utils/message_utils'
import { getFile, Repository } from './repository'
import type { RequestError } from './request'

/** Anybody may have written what a record names: only documents of the network, never an endpoint of the session. */
function onNetwork(address: string) {
  if (!/^https?:\/\//.test(address)) throw new Error('Dokumen tidak dapat dibuka')
  return address
}

/** Turns an attachment of a stored record into a file that a form can send again. */
export const urlToFile = async (address: string, filename = `${uniqueName()}.${extensionOf(address)}`) =>
  getFile(onNetwork(address), filename)

/** Titles such as "Surat Tugas" say nothing of the kind, and endpoints refuse files that do not. */
function withExtensionOf(address: string, name = '') {
  const extension = extensionOf(address)
  return !extension || extensionOf(name) === extension ? name : `${name}.${extension}`
}

/** The stored files of forms that are sent again: the first time may have replaced them, though nobody said so. */
const fetched = new WeakMap<HeldFile, PickedFile>()

async function fetchHeld(held: HeldFile) {
  const { file = '', name } = shownFile(held)
  const here = fetched.get(held) ?? (await urlToFile(file, withExtensionOf(file, name)))
  fetched.set(held, here)
  return here
}

/** Any other trouble may pass, and the file with it be there again. */
export const isGone = ({ status = 0 }: RequestError) => [404, 410].includes(status)

/** Others may add something at the same time: only what it holds tells what was sent from here. */
export const contentAt = (address = '') =>
  urlToFile(address)
    .then(readBase64)
    .catch((error) => {
      if (!isGone(error)) throw error
      return ''
    })

/** All files but the stored ones that hold the same as one that was picked: that takes their place. */
export async function withoutArrived(files: HeldFile[]) {
  const picked = files.filter(isPicked)
  const contents = await Promise.all(picked.map(readBase64))
  const pickedLike = async (held: HeldFile) =>
    isPicked(held) ? undefined : picked[contents.indexOf(await contentAt(held.file))]
  const copied = await Promise.all(files.map(pickedLike))
  const inPlace = files.flatMap((file, index) => copied[index] ?? (copied.includes(file as PickedFile) ? [] : file))
  return [...new Set(inPlace)]
}

/** The stored files that are no longer there. */
export async function missingOf(files: HeldFile[]) {
  const isMissing = (held: HeldFile) => fetchHeld(held).then(() => false, isGone)
  const are = await Promise.all(files.map((held) => !isPicked(held) && isMissing(held)))
  return files.filter((_, index) => are[index])
}

/** For endpoints that want every file again. One that does not arrive stops the saving, so that none is lost. */
export const filesToSend = (files: HeldFile[]) =>
  Promise.all(
    files.map(async (held) => {
      if (isPicked(held)) return held
      return fetchHeld(held).catch((error) => {
        const next = isGone(error)
          ? 'sudah tidak ada di server. Ganti atau hapus dari isian ini, lalu simpan lagi.'
          : 'belum termuat. Periksa jaringan Anda, lalu coba lagi.'
        throw new Error(`${shownFile(held).name || 'File'} ${next}`)
      })
    }),
  )

const save = async (address: string, name: string) => new Repository().download(onNetwork(address), name)

const DASH = Platform.OS === 'ios' ? '-' : ' - '

const download = (ask: Repository['download']) => (address: string, name: string, extension: string) =>
  runAction({
    isReading: true,
    run: () => ask(address, `${name}${DASH}${Date.now()}.${extension}`),
    success: 'Dokumen berhasil diunduh',
    failure: 'Dokumen gagal diunduh',
  })

/** Saves a document that a record names. */
export const downloadFile = download(save)
/** Saves one that the app names itself, by its place at the back end. */
export const downloadOwnFile = download((path, name) => new Repository().download(path, name))

/** Letters and their attachments carry the day in their names. iPhones show it beside them. */
export const downloadFileDio = (address: string, title: string) =>
  runAction({
    isReading: true,
    async run() {
      const day = Platform.OS === 'ios' ? '' : ` - ${dayjs().format('DD MMM YYYY')}`
      await save(address, `${title}${day}.${extensionOf(address)}`)
      MessageUtils.general('Dokumen berhasil di unduh')
    },
    failure: 'Gagal mengunduh dokumen',
  })

/**
 * Spreadsheets take digits for a number, whose first signs or last digits are then lost, unless a formula gives them.
 * Class "7-2" or house "3/12" would become a day, and 52.5 kg would be 525.
 */
const isLostAsNumber = (text: string) => /^(0\d+|\d{12,}|\+\d[\d -]*|\d+[-/]\d+|\d+\.(\d\d?|\d{4,}))$/.test(text)

/** A spreadsheet would run a text that begins like a formula, and an Indonesian one reads "24.3" as 243. */
function cellOf(value: unknown) {
  if (typeof value === 'number') return `"${value}"`.replace('.', ',')
  const text = `${value ?? ''}`.replaceAll('"', '""')
  if (isLostAsNumber(text)) return `"=""${text}"""`
  // A dash alone is how people say "none".
  const isFormula = text !== '-' && /^[=+\-@\t\r]/.test(text)
  return `"${isFormula ? "'" : ''}${text}"`
}

/** Saves rows that the app has put together, the first of them the heads, for a spreadsheet. */
export const downloadTable = (title: string, load: () => Promise<unknown[][]>) =>
  runAction({
    isReading: true,
    run: async () => {
      const lines = (await load()).map((row) => row.map(cellOf).join(';'))
      // The first sign tells spreadsheets how to read the letters.
      const name = safeName(`${title} - ${Date.now()}.csv`)
      return saveToDownloads(makeFile(`\uFEFF${lines.join('\r\n')}`, name, 'text/csv'))
    },
    success: 'Dokumen berhasil diunduh',
    failure: 'Dokumen gagal diunduh',
  })
