/*
 * Draws the three parts of an application for the Garuda level: the requirements to agree to, the
 * activities and the handwork. All of them work on one controller, whose fields hold the ticks and
 * files and whose `syarat` supplies the texts and minimum for the chosen `golongan`. The last two
 * share one upload field that differs only in what it is bound to.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { CustomTickField } from '@/components/forms/custom_tick_field'
import { AppText } from '@/components/label/app_text'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import type { HeldFile } from '@/models/file_model'
import type { Field } from '@/state/form'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { VantrelGarudaController } from '../controllers/vantrel_garuda_controller'

type Props = { c: VantrelGarudaController }

/** What the level takes, to be agreed to. */
export const WidgetFormGarudaSatu = observer(function WidgetFormGarudaSatu({ c }: Props) {
  const styles = useStyles()
  const { golongan, syarat, setuju } = c
  // The text of a requirement is also its key, so no two within one level may be alike. Numbering
  // starts at 1 because the index starts at 0.
  return (
    <>
      <AppText variant="headlineLarge">{`Syarat ${golongan} Garuda`}</AppText>
      <AppText variant="bodyLarge">{syarat.pengantar}</AppText>
      <View role="list" style={styles.items}>
        {syarat.butir.map((item, index) => (
          <View key={item} role="listitem" style={styles.item}>
            <AppText variant="bodyLarge" style={styles.number}>
              {index + 1}.
            </AppText>
            <AppText variant="bodyLarge" style={styles.text}>
              {item}
            </AppText>
          </View>
        ))}
      </View>
      <CustomTickField field={setuju} />
    </>
  )
})

/** What the member took part in. */
export const WidgetFormGarudaDua = observer(function WidgetFormGarudaDua({ c }: Props) {
  const { kegiatan, lewati, syarat } = c
  const isSkipped = lewati.value
  // Nothing is missing any more.
  useEffect(() => {
    // The rule of `kegiatan` accepts an empty list once `lewati` is true, but it has to run again
    // to drop the old message. Without an error there is nothing to drop.
    if (isSkipped && kegiatan.error) kegiatan.validate()
  }, [isSkipped, kegiatan])
  // The tick is offered only while no file is attached and the level lets the activities be
  // skipped; the first file makes it disappear.
  return (
    <>
      <Attachments field={kegiatan} />
      {syarat.isKegiatanFree && !kegiatan.value.length && <CustomTickField field={lewati} />}
    </>
  )
})

/** What the member has made by hand. */
export const WidgetFormGarudaTiga = ({ c }: Props) => (
  <>
    <AppText variant="bodyLarge">{`Sekurang-kurangnya ${c.syarat.hasta} macam`}</AppText>
    <Attachments field={c.hasta} />
  </>
)

/**
 * There is no upper limit on files here; the lower one comes from the rule of the field. With a
 * minimum of 5 and 2 files attached, the message for the handwork names number 3, the first one
 * missing.
 */
const Attachments = ({ field }: { field: Field<HeldFile[]> }) => (
  <FileSlotsField
    field={field}
    max={Number.POSITIVE_INFINITY}
    extensions={['jpg', 'png', 'jpeg', 'pdf']}
    oversizeMessage="Lampiran file lebih dari 2 MB"
    infoText="*Unggah file Tiska (.jpg, .png, .jpeg, atau .pdf)"
  />
)

const useStyles = themed(() => ({
  items: { gap: Sizes.size12 },
  item: { flexDirection: 'row' },
  number: { width: Sizes.size30 },
  text: { flex: 1 },
}))
