/*
 * Shows one member's record as a header and a table of labelled values. The controller is fetched
 * for arg, and the page draws its anggota through a function that takes the record. The last rows
 * come from bodiesOf, which picks them by words found in the name of the unit.
 */
import { RecordRows } from '@/components/forms/record_rows'
import { Page, PageBody } from '@/components/frame/page'
import { RemoteView } from '@/components/loading/remote_view'
import type { NewAbsensiModel } from '@/modules/absensi/models/new_absensi_model'
import { useController } from '@/state/registry'
import { BuildHeaderUnregist } from '../components/build_header_unregist'
import { ProfileUnregistController } from '../controllers/profile_unregist_controller'

/** A member of the movement who has no account here. */
export default function ProfileUnregistPage({ arg }: { arg: string }) {
  const c = useController(ProfileUnregistController, arg)
  return (
    <Page title="Profil Anggota">
      <PageBody>
        <RemoteView data={c.anggota}>
          {(anggota) => (
            <>
              <BuildHeaderUnregist anggota={anggota} />
              <RecordRows
                rows={[
                  ['Nama', anggota.nama],
                  ['NTA', anggota.nta],
                  ['Jabatan / Golongan', anggota.golongan?.name],
                  ...bodiesOf(anggota),
                ]}
              />
            </>
          )}
        </RemoteView>
      </PageBody>
    </Page>
  )
}

/** The unit with what stands above it. The staff of a headquarters have that in place of a unit. */
function bodiesOf({ sekolah, kwarran, kwarcab, kwarda }: NewAbsensiModel) {
  // A missing unit gives an empty name. That contains none of the words below, so all four rows
  // are kept.
  const name = sekolah?.name ?? ''
  if (name.includes('DOLVEK')) return [['Kwartir', name]] as [string, string][]
  const rows: [string, string?][] = [
    ['Gudep', name],
    ['Kwarran', kwarran?.name],
    ['Kwarcab', kwarcab?.name],
    ['Kwarda', kwarda?.name],
  ]
  // Finds the level that the unit's own name mentions, in capitals, and drops the rows below it. A
  // name with KWARCAB gives 2, which leaves Kwarcab and Kwarda. No match gives -1, which Math.max
  // turns into 0, as slice(-1) would keep only the last row.
  const own = rows.findIndex(([label]) => name.includes(label.toUpperCase()))
  return rows.slice(Math.max(0, own))
}
