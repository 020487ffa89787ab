/*
 * Puts one outgoing letter into a `LetterPage`, which gets the remote letter and the deeds that
 * can be done with it. The detail controller decides which deeds there are, while the sheets for
 * signing and sending are handed to it from here. Below the caller's own content come the offer to
 * send the letter first and then the optional notes.
 */
import { observer } from 'mobx-react-lite'
import { type ComponentProps, type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { Tick } from '@/components/forms/tick_row'
import { Icon } from '@/components/media/icon'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { EsuratMenuCard } from '../../components/esurat_menu_card'
import { LetterPage } from '../../components/letter_page'
import type { SuratKeluarModel } from '../../models/surat_keluar_model'
import { DetailSuratKeluarController, rightsTo } from '../controllers/detail_surat_keluar_controller'
import { DitujukanController } from '../controllers/ditujukan_controller'
import { ditujukanKepadaMenu } from './ditujukan_fields'
import { approveWithPassphrase } from './passphrase_sheet'

type Props = Pick<ComponentProps<typeof LetterPage>, 'title' | 'history'> & {
  id: string
  notes?: (surat: SuratKeluarModel) => ReactNode
  children: (surat: SuratKeluarModel, c: DetailSuratKeluarController) => ReactNode
}

/** One outgoing letter, with what can be done with it. */
export const LetterFrame = observer(function LetterFrame({ id, notes, children, ...page }: Props) {
  const c = useController(DetailSuratKeluarController, id)
  const ditujukan = useController(DitujukanController, id)
  return (
    <LetterPage
      {...page}
      letter={c.surat}
      deeds={c.deeds({
        // `c.surat` goes along as the `Subject` of the signing sheet, besides the letter that was
        // on screen when the deed was tapped.
        sign: (surat) => approveWithPassphrase(surat, c.surat),
        send: (surat) => ditujukanKepadaMenu(ditujukan, surat),
      })}
    >
      {(surat) => (
        <>
          {children(surat, c)}
          <SendFirst surat={surat} />
          {notes?.(surat)}
        </>
      )}
    </LetterPage>
  )
})

/** The national clerk can send a letter to units before giving it the number that ends its course. */
function SendFirst({ surat }: { surat: SuratKeluarModel }) {
  // Kept only on screen: ticking shows the card that leads to the sending page, unticking hides it
  // again, and neither changes the letter.
  const [isWanted, setWanted] = useState(false)
  const { maySend, mayNumber } = rightsTo(surat)
  // Both rights are needed here. Whoever may send but not number finds "Ditujukan Kepada" among
  // the deeds instead, so the two offers never stand side by side.
  if (!maySend || !mayNumber) return null
  return (
    <View style={{ gap: Sizes.size8 }}>
      <Tick title="Ditujukan Kepada" isTicked={isWanted} onTap={() => setWanted(!isWanted)} />
      {isWanted && (
        <EsuratMenuCard
          icon="person"
          title="Ditujukan Kepada"
          trailing={<Icon name="next" size={Sizes.size18} />}
          onTap={() => Nav.to('/tinjau-ulang-page', `${surat.id}`)}
        />
      )}
    </View>
  )
}
