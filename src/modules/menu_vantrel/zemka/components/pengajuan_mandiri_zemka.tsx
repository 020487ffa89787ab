/*
 * Shows a person's own award proposal with its timeline, or leads them to the proposal form when
 * there is none. One remote value of the controller drives both: RemoteView draws the waiting
 * page, and the inner function draws either the proposal or a wheel while the redirect takes
 * effect. The refresh handed to Told reloads that same value, and timelineOf turns the proposal
 * into steps for the level of the person.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { Told } from '@/components/frame/page'
import { PageWait } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { Timeline } from '@/components/lists/timeline'
import { RemoteView } from '@/components/loading/remote_view'
import { Wheel } from '@/components/loading/wheel'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { PengajuanMandiriController } from '../controllers/pengajuan_mandiri_controller'
import type { PengajuanMandiriModel } from '../models/pengajuan_model'
import { timelineOf } from '../models/timeline'
import { ownLevel } from '../rights'
import { PeriodCard } from './period_card'

/** The own proposal. Whoever has none is led to the form. */
export const PengajuanMandiriZemka = observer(function PengajuanMandiriZemka({ name }: { name: string }) {
  const { pengajuan } = useController(PengajuanMandiriController)
  // Only a strict null counts as having no proposal. With a loose check an undefined value would
  // send the person to the form as well.
  const isMissing = pengajuan.value === null
  // Navigating is a side effect, so it runs after the render, and only again when isMissing
  // changes.
  useEffect(() => {
    if (isMissing) Nav.replace('/submit-member-form')
  }, [isMissing])
  return (
    <RemoteView data={pengajuan} skeleton={<PageWait />}>
      {(own) =>
        own ? (
          <Told value={{ refresh: pengajuan.reload }}>
            <PengajuanMandiri name={name} pengajuan={own} />
          </Told>
        ) : (
          <Wheel aria-label="Memuat" />
        )
      }
    </RemoteView>
  )
})

type Props = { name: string; pengajuan: PengajuanMandiriModel }

/** How far it is. */
export const PengajuanMandiri = ({ name, pengajuan }: Props) => (
  <PeriodCard name={name} status="Sudah Diajukan">
    <AppText variant="headlineLarge">Status Pengajuan</AppText>
    <Timeline steps={timelineOf(pengajuan, ownLevel())} />
  </PeriodCard>
)
