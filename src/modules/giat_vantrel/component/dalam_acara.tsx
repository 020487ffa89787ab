import type { ReactNode } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { useController } from '@/state/registry'
import { GiatVantrelController } from '../controllers/giat_vantrel_controller'
import { type Acara, acaraOf } from '../models/acara_model'

type Props = {
  acara: Acara
  title?: string
  /** What organisers know about all participants is for them alone. */
  onlyAdmin?: boolean
  children: (acara: Acara) => ReactNode
}

/** A page of an event. Who comes by an address is what the back end says, an organiser or not. */
export function DalamAcara({ acara, title, onlyAdmin, children }: Props) {
  const { listGiatBeranda } = useController(GiatVantrelController, acara.id)
  const show = (known: Acara) => (onlyAdmin && !known.isAdmin ? <DenyAccessPage /> : children(known))
  if (acara.isAdmin !== undefined) return show(acara)
  return (
    <RemotePage title={title} data={listGiatBeranda}>
      {(all) => {
        const known = all.find(({ id }) => id === acara.id)
        return known ? show(acaraOf(known)) : <DenyAccessPage />
      }}
    </RemotePage>
  )
}
