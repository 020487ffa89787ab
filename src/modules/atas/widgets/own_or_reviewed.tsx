/*
 * Loads one application and shows its content only to reviewers or to the member it concerns. The
 * order of nesting matters: the owner is known from anggota_id in the record, so OwnerOr can be
 * asked only after RemotePage has the data.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { OwnerOr } from '@/components/pages/owner_or'
import { useController } from '@/state/registry'
import { mayReview } from '../controllers/atas_approval_controller'
import { DetailAtasController } from '../controllers/detail_atas_controller'
import type { DetailAtasModel } from '../models/atas_model'

/**
 * children runs as soon as the record is there, while OwnerOr is still being given its content, so
 * it should only build elements and have no effects of its own.
 */
type Props = { title: string; id: string; children: (formulir: DetailAtasModel) => ReactNode }

/** An application for those who review them, and for whoever it is about. */
export const OwnOrReviewed = observer(function OwnOrReviewed({ title, id, children }: Props) {
  const { formulir } = useController(DetailAtasController, id)
  return (
    <RemotePage title={title} data={formulir}>
      {(formulir) => (
        <OwnerOr title={title} whose={formulir.anggota_id} permission={[]} orFor={mayReview}>
          {children(formulir)}
        </OwnerOr>
      )}
    </RemotePage>
  )
})
