import { RecordRows } from '@/components/forms/record_rows'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'

type Props = {
  title: string
  /** What the body is called. */
  label: string
  pangkalan?: string
  nta?: string
  golongan_vantrel?: string
}

/** Where a member belongs before or after a transfer. */
export const Keanggotaan = ({ title, label, pangkalan, nta, golongan_vantrel }: Props) => (
  <Card>
    <AppText role="heading" variant="headlineLarge">
      {title}
    </AppText>
    <RecordRows
      rows={[
        [label, pangkalan],
        ['NTA', nta],
        ['Jabatan / Golongan', golongan_vantrel],
      ]}
    />
  </Card>
)
