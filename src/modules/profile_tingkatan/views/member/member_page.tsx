import { Page } from '@/components/frame/page'
import { GugusType } from '@/constants/type/gugus_type'
import { MemberList } from '../../components/member_list'
import type { BodyArg } from '../../models/body_arg'
import MemberGudepPage from '../member_gudep/member_gudep_page'

/** The people who hold an office in an organisation, or belong to a specialised unit. */
export default function MemberPage({ arg }: { arg: BodyArg }) {
  // Young members and adults of a unit take a key each.
  if (arg.type === GugusType.Gudep) return <MemberGudepPage arg={arg.id} />
  return (
    <Page title={arg.type === GugusType.Saka ? 'Anggota' : 'Andalan'}>
      <MemberList {...arg} />
    </Page>
  )
}
