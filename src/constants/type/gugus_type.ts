/** The kinds of organisation. */
export enum GugusType {
  Organisasi = 'Organisasi',
  Dolvek = 'Dolvek',
  Kwarda = 'Kwarda',
  Kwarcab = 'Kwarcab',
  Kwarran = 'Kwarran',
  Gudep = 'Gudep',
  Saka = 'Saka',
}

/** What screens call a kind, the bodies below it, and its place in the movement. */
export const gugusTexts: Record<GugusType, { name: string; child: string; subtitle: string }> = {
  Organisasi: { name: 'Komisi', child: 'Komisi', subtitle: 'Organisasi Dolvek' },
  Dolvek: { name: 'Dolvek', child: 'Kwarda', subtitle: 'Gerakan Vantrel Tingkat Nasional' },
  Kwarda: { name: 'Kwarda', child: 'Kwarcab', subtitle: 'Gerakan Vantrel Tingkat Daerah' },
  Kwarcab: { name: 'Kwarcab', child: 'Kwarran', subtitle: 'Gerakan Vantrel Tingkat Cabang' },
  Kwarran: { name: 'Kwarran', child: 'Pangkalan', subtitle: 'Gerakan Vantrel Tingkat Ranting' },
  Gudep: { name: 'Gudep', child: '', subtitle: 'Gerakan Vantrel Tingkat Gugus Depan' },
  Saka: { name: 'Saka', child: '', subtitle: 'Satuan Gerakan Vantrel' },
}
