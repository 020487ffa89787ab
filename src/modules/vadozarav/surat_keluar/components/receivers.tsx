/*
 * Lists the names that `receiversOf` finds for a letter as labels under one title, and draws
 * nothing, not even the title, when there are none.
 */
import { View } from 'react-native'
import { CustomLabel } from '@/components/label/custom_label'
import { Sizes } from '@/utils/sizes'
import { Titled } from '../../components/titled'
import { receiversOf, type SuratKeluarModel } from '../../models/surat_keluar_model'

/** To whom a letter has been sent. */
export function Receivers({ surat }: { surat: SuratKeluarModel }) {
  // Each name is also the React key, so names must not repeat within a letter.
  const receivers = receiversOf(surat)
  return (
    receivers.length > 0 && (
      <Titled title="Ditujukan Kepada">
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: Sizes.size8 }}>
          {receivers.map((receiver) => (
            <CustomLabel key={receiver} isTicked text={receiver} />
          ))}
        </View>
      </Titled>
    )
  )
}
