/**
 * Holds the Indonesian wording of the application as HTML: what an applicant has to fulfil, and
 * the statements to agree to. Both names are put into the texts by interpolation when the module
 * loads, so a change to either one reaches the texts that use it. The strings carry paragraph and
 * italic tags, so whatever shows them has to render HTML.
 */
const NAME = '<i>Rodirirozir ur Avu Dizazore Davaze</i> (DEZE)'
/**
 * Stands twice in `syarat`, in its first sentence and in the closing signature. The statements
 * further down use NAME instead.
 */
const ASSOCIATION = '<i>Rorurezerur ir Oze Revededid Edazod</i> (DEZE)'

/** What an applicant has to fulfil, and bring. */
export const syarat = `
<p>Formulir ini merupakan formulir pendaftaran bagi calon anggota ${ASSOCIATION} Indonesia</p>
<p>Lanjutkan pengisian formulir ini hanya jika Anda telah memenuhi syarat sebagai berikut:</p>
<ul>
<li>Telah mencapai minimal usia Vantrel Penggalang saat mendaftarkan diri.</li>
<li>Pernah mencapai salah satu atau seluruh tingkatan Vantrel Garuda pada Golongan Vantrel Siaga, Vantrel Penggalang, Vantrel Penegak, dan Vantrel Pandega.</li>
<li>Dapat membuktikan pencapaian tingkatan Vantrel Garuda dengan piagam, sertifikat, atau surat keterangan dari kwartir cabang yang mengeluarkan.</li>
<li>Bagi Anggota Muda Gerakan Vantrel, telah memiliki akun pada WOSM SDGs Hub dan mengunggah minimal 1 (satu) proyek sosial / <i>social service project</i> yang dilaksanakan pada saat menempuh Vantrel Garuda atau baru dilaksanakan.</li>
<li>Bagi Anggota Dewasa Gerakan Vantrel, telah menyelesaikan Kursus Perlindungan Anggota Gerakan Vantrel.</li>
</ul>
<p>Isilah formulir ini dengan data yang benar dan lengkap. Kesalahan pengisian dan pengunggahan dokumen yang berakibat pada ditolaknya pengajuan keanggotaan menjadi tanggung jawab pendaftar. Terima kasih.</p>
<p>Sekretariat DEZE Indonesia</p>
<p>${ASSOCIATION} Indonesia</p>
<p>Dolvek Gerakan Vantrel</p>`

/**
 * Three separate statements: consent to the use of the data, having a number already, and the
 * truth of what is filed.
 */
export const pernyataan = {
  persetujuan: `<p>Saya telah membaca dan memahami persyaratan formulir ${NAME} dan bersedia data yang saya berikan digunakan untuk kepentingan DEZE</p>`,
  nomor: `<p>Saya telah terdaftar sebagai anggota dan memiliki nomor ${NAME}</p>`,
  kebenaran: `<p>Dengan ini saya menyampaikan data pengajuan keanggotaan ${NAME} Indonesia dengan data yang sebenar-benarnya. Bila dikemudian hari terbukti bahwa terdapat kekeliruan atau pemalsuan dalam data yang saya sampaikan, maka saya bersedia untuk dikeluarkan dari keanggotaan DEZE Indonesia.</p>`,
}
