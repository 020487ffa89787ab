/*
 * Shows the SKU levels in one tab for each age section, where only the member's own section has
 * content. There the member or leader picks a level, and its requirements are drawn as rows that
 * can be ticked. The ticks live in c.sku, which the rows, the tick-all box and the bar of deeds
 * share, so a change in one shows in the others.
 */
import { observer } from 'mobx-react-lite'
import { DeedBar } from '@/components/appbars/deed_bar'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Tick } from '@/components/forms/tick_row'
import { PageBody } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { SkkSkuGolongan, SkkSkuStatusRequest } from '@/constants/enums/skk_sku_enums'
import type { SkuSkkControlller } from '../controllers/sku_skk_controlller'
import { skuDeeds } from '../controllers/sku_skk_deeds'
import type { SkuModel } from '../models/sku_model'
import { ItemSku } from './item_sku'
import { RequirementsView } from './requirements_view'
import { SkuAppointmentCard, SkuPendingAppointmentCard, SkuStatusGarudaCard } from './sku_cards'

type Props = { c: SkuSkkControlller }
const EMPTY = 'SKU belum tersedia'

/** The levels of each age section. Members have those of their own. */
export const SkuTab = observer(function SkuTab({ c }: Props) {
  // The section is matched by its exact name. While the member has not been loaded, c.golongan is
  // '' and the named tabs show the empty message.
  const tabs = Object.values(SkkSkuGolongan).map((golongan) => ({
    label: golongan,
    page: () => (golongan === c.golongan ? <ContentSku c={c} /> : <CenteredEmptyList message={EMPTY} />),
  }))
  return <TabPages isSwiped tabs={tabs} initial={c.golongan} />
})

/**
 * The deeds are made anew on each render, and skuDeeds notes at that moment which items are
 * chosen. It must therefore be called inside the observer, so that a new tick gives the bar a new
 * note.
 */
const ContentSku = observer(function ContentSku({ c }: Props) {
  const { sku } = c
  return (
    <>
      <PageBody>
        <RequirementsView requirements={sku} empty={EMPTY}>
          {(level) => <Level c={c} level={level} />}
        </RequirementsView>
      </PageBody>
      {sku.shown && <DeedBar data={sku.shown} deeds={skuDeeds(c)} />}
    </>
  )
})

const Level = observer(function Level({ c, level }: Props & { level: SkuModel }) {
  const { sku } = c
  const { status_pengajuan, approval, items } = level
  // Both lists are empty for a level other than the current one, for another child, or without the
  // permission; the tick-all box then disappears and the rows are not open.
  const { unsubmitted, chosen, open } = sku
  // True for an empty list too, but the box is drawn only when something is unsubmitted. With 2 of
  // 3 ticked it is false, so a tap ticks all 3, and the next tap clears them.
  const isAll = unsubmitted.every(sku.ticks.has)
  return (
    <>
      <SkuStatusGarudaCard c={c} />
      {status_pengajuan === SkkSkuStatusRequest.Requested && sku.viewer !== 'leader' && <SkuPendingAppointmentCard />}
      {status_pengajuan === SkkSkuStatusRequest.Approved && approval && <SkuAppointmentCard approval={approval} />}
      {unsubmitted.length > 0 && (
        <Tick
          title="Ajukan Semua"
          text={`${chosen.length} Dipilih`}
          isTicked={isAll}
          onTap={() => sku.tickAll(!isAll)}
        />
      )}
      {!items.length && <CenteredEmptyList message={EMPTY} />}
      {items.map((item, index) => (
        <ItemSku key={item.id} requirements={sku} item={item} number={index + 1} isOpen={open.length > 0} />
      ))}
    </>
  )
})
