/*
 * Draws the button by which a participant joins or leaves an activity. The activity controller
 * says whether there is a choice at all, the group controller supplies the participant's id, and
 * the session and the places decide which button appears. A tap goes to followGiat.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { RemoteView } from '@/components/loading/remote_view'
import { useController } from '@/state/registry'
import { useNow } from '@/utils/session_time'
import { type AktivitasGiatController, isTerbuka } from '../controllers/aktivitas_giat_controller'
import { KelompokGiatController } from '../controllers/kelompok_giat_controller'
import type { Acara } from '../models/acara_model'
import type { Aktivita } from '../models/sesi_giat_model'

type Props = { c: AktivitasGiatController; acara: Acara; aktivitas: Aktivita; leaveLabel?: string }

/** With it a participant follows an activity, or leaves it, until its session ends. */
export const TombolIkut = observer(function TombolIkut({ c, acara, aktivitas, leaveLabel = 'Batal Ikuti' }: Props) {
  const { data } = useController(KelompokGiatController, acara)
  // The result is not used: isTerbuka depends on the clock, so the button has to be rendered anew
  // as time passes, even if no data changes.
  useNow()
  const sesi = c.giat.value?.sesi
  // Hooks must run in the same order at every render, so this return has to stay below them.
  if (!sesi || !c.checkPesertaFollow(acara, aktivitas)) return null
  return (
    <RemoteView isPart data={data} skeleton={null}>
      {({ pesertaId }) => {
        if (!pesertaId) return null
        const { is_follow_kegiatan, total_mengikuti, total_kouta } = aktivitas
        const isOpen = isTerbuka(sesi)
        const tap = () => c.followGiat(aktivitas, sesi.id, pesertaId)
        // To join takes an open session and a free place: 29 of 30 enables the button, 30 of 30
        // does not. To leave, below, places don't matter.
        if (!is_follow_kegiatan)
          return <CustomButtonPrimary label="Ikuti" enabled={isOpen && total_mengikuti < total_kouta} onPressed={tap} />
        if (isOpen) return <CustomButtonOutline label={leaveLabel} onPressed={tap} />
        return <CustomButtonPrimary label="Batal Ikuti" enabled={false} />
      }}
    </RemoteView>
  )
})
