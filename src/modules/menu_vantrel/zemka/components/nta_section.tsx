import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { AppText } from '@/components/label/app_text'
import { FailedNotice } from '@/components/loading/failed_notice'
import { Icon } from '@/components/media/icon'
import { readPicture } from '@/components/scanner/card_scanner'
import { chooseCardSource } from '@/components/scanner/choose_card_source'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DirectoryAsset } from '@/constants/directory_asset'
import { chooseImages } from '@/platform/picking'
import { NetworkHelper } from '@/services/repository/network_helper'
import { copy } from '@/utils/copy'
import { DialogUtils } from '@/utils/dialog_utils'
import { withoutBlanks } from '@/utils/input_formatters'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import type { SubmitMemberFormController } from '../controllers/submit_member_form_controller'

const salin = () => copy(NetworkHelper.formDaftarAnggota, () => MessageUtils.success('Link berhasil disalin'))

/** Whose proposal it is: the number typed, or read from the card. */
export const NtaSection = observer(function NtaSection({ c }: { c: SubmitMemberFormController }) {
  const { nta, anggota, hasOwnNta } = c
  const { state, error, ask } = nta
  return (
    <View style={{ gap: Sizes.size8 }}>
      <CustomTextField
        field={anggota.fields.nta}
        hint="00.00"
        enabled={!hasOwnNta}
        inputFormatters={[withoutBlanks]}
        onChanged={nta.type}
        onSubmitEditing={ask}
        suffixIcon={
          !hasOwnNta && (
            <CustomOnTap aria-label="Pindai KTA" onTap={() => pindai(c)} hitSlop={10}>
              <Icon name="qr-code" color="primary" />
            </CustomOnTap>
          )
        }
      />
      <View aria-live="polite">
        {state === 'asking' && <AppText color="inverseSurface">Memeriksa data NTA...</AppText>}
        {state === 'missing' && <AppText color="error">Data NTA tidak ditemukan</AppText>}
      </View>
      {state === 'failed' && <FailedNotice isCompact error={error} onRetry={ask} />}
      <View style={{ alignItems: 'flex-start' }}>
        <CustomButtonAction label="Belum memiliki NTA? Salin Link" onPressed={salin} />
      </View>
    </View>
  )
})

async function pindai(c: SubmitMemberFormController) {
  const way = await chooseCardSource()
  if (way === 'scan') Nav.to('/scan-kta-zemka', c.jenis)
  if (way === 'upload') unggah(c)
}

async function unggah(c: SubmitMemberFormController) {
  const [picture] = (await chooseImages('gallery').catch(() => undefined)) ?? []
  if (!picture) return
  const code = await LoadingUtils.during(() => readPicture(picture)).catch(() => undefined)
  if (code) return c.checkNtaByKta(code)
  DialogUtils.showInfoDialog({
    message: 'QR yang Anda unggah tidak valid atau bukan berupa QR Kartu Tanda Anggota (KTA)',
    image: DirectoryAsset.close,
  })
}
