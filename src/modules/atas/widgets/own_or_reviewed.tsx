import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { OwnerOr } from '@/components/pages/owner_or'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { mayReview } from '../controllers/atas_approval_controller'
import { DetailAtasController } from '../controllers/detail_atas_controller'
import type { DetailAtasModel } from '../models/atas_model'

type Props = { title: string; id: string; children: (formulir: DetailAtasModel) => ReactNode }

/** An application for those who review them, and for whoever it is about. */
export const OwnOrReviewed = observer(function OwnOrReviewed({ title, id, children }: Props) {
  const { formulir } = useController(DetailAtasController, id)
  return (
    <RemotePage title={title} data={session().profile}>
      {() => (
        <RemotePage title={title} data={formulir}>
          {(formulir) =>
            mayReview() ? (
              children(formulir)
            ) : (
              <OwnerOr title={title} whose={formulir.anggota_id} permission={[]}>
                {children(formulir)}
              </OwnerOr>
            )
          }
        </RemotePage>
      )}
    </RemotePage>
  )
})
