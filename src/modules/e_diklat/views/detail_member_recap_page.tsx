/*
 * Shows one registered participant from the record that came with the route, without asking the
 * server for anything itself. The record becomes a header row and four labelled facts, each with a
 * fallback, and the payment receipt follows only where the payment carries one.
 */
import { RecordRows } from '@/components/forms/record_rows'
import { Page, PageBody } from '@/components/frame/page'
import { MemberRow } from '@/components/lists/member_row'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { DateHelper } from '@/utils/date_helper'
import { nameOf } from '@/utils/file_names'
import type { PageProps } from '@/utils/route'

/** Somebody who has registered for a training, and whether it is paid. */
export default function DetailMemberRecapPage({ arg }: PageProps<'/detail-member-recap-page'>) {
  const { nama, nta, foto, tempat_lahir, tanggal_lahir, jenis_kelamin, golongan_vantrel, pembayaran } = arg
  // Missing parts are dropped before joining, so a birthplace without a date shows no trailing
  // comma. With neither, the text is empty and the row falls back to '-'.
  const born = [tempat_lahir, tanggal_lahir && DateHelper.dateBirth(tanggal_lahir)].filter(Boolean).join(', ')
  const receipt = pembayaran?.no_pembayaran
  return (
    <Page title="Detail Peserta">
      <PageBody>
        <MemberRow name={nama} text={nta} photo={foto} />
        <RecordRows
          rows={[
            ['Tempat Tanggal Lahir', born || '-'],
            ['Jenis Kelamin', sentence(jenis_kelamin) || '-'],
            ['Golongan', golongan_vantrel?.name ?? '-'],
            ['Status Pembayaran', pembayaran ? 'Lunas' : 'Belum Lunas'],
          ]}
        />
        {receipt && <AttachmentCard file={{ name: nameOf(receipt), file: receipt }} />}
      </PageBody>
    </Page>
  )
}

/**
 * 'LAKI-LAKI' becomes 'Laki-laki'. Empty text stays empty, which lets the caller's '-' take over.
 */
const sentence = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase()
