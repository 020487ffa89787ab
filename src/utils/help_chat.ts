import { ConfigApps } from '@/config/config_apps'
import { digitsOnly } from './input_formatters'
import { LoadingUtils } from './loader'
import { Preferences } from './preferences'
import { copyRemoteValues } from './remote_config'
import { launchURL } from './utility'

const question = `Salam Vantrel,

*Silahkan isi data dibawah ini*
Nama :
Asal Kwartir/Gudep :
Pertanyaan/Saran :
[Masukkan pertanyaan/saran Anda terkait Aplikasi Mervosa Dolvek]

Terimakasih`

/** Opens a chat with customer service in which the first message is already written. */
export async function openHelpChat(message = question) {
  // Whoever has started without a connection knows no number yet.
  if (!Preferences.getCustomService()) await LoadingUtils.during(copyRemoteValues)
  // A number copied from a chat brings a plus, blanks and invisible marks along, and an address takes digits alone.
  const phone = digitsOnly(Preferences.getCustomService())
  return launchURL(`${ConfigApps.chatUrl}/send/?phone=${phone}&text=${encodeURIComponent(message)}`)
}

export const openMemberHelpChat = ({ name = '', nta = '', unit = '' } = {}) =>
  openHelpChat(`Salam Vantrel

Nama : ${name}
NTA : ${nta}
Asal\u00a0Kwartir : ${unit}
Pertanyaan:${' '}

Terimakasih`)
