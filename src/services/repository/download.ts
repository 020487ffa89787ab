import dayjs from 'dayjs'
import { extensionOf, uniqueName } from '@/utils/file_names'
import { MessageUtils } from '@/utils/message_utils'
import { runAction } from '@/utils/run_action'
import { getFile, Repository } from './repository'

/** Turns an attachment of a stored record into a file that a form can send again. */
export const urlToFile = (address: string, filename = `${uniqueName()}.${extensionOf(address)}`) =>
  getFile(address, filename)

const save = (address: string, name: string) => new Repository().download(address, name)

export const downloadFile = (address: string, name: string, extension: string) =>
  runAction({
    run: () => save(address, `${name} - ${Date.now()}.${extension}`),
    success: 'Dokumen berhasil diunduh',
    failure: 'Dokumen gagal diunduh',
  })

/** Letters and their attachments carry the day in their names. */
export const downloadFileDio = (address: string, title: string) =>
  runAction({
    run: () => save(address, `${title} - ${dayjs().format('DD MMM YYYY')}.${extensionOf(address)}`),
    after: () => MessageUtils.general('Dokumen berhasil di unduh'),
    failure: 'Gagal mengunduh dokumen',
  })
