/** The list from which a managed news item was opened. */
export enum BeritaCategory {
  MyBerita = 'MyBerita',
  ApprovalBerita = 'ApprovalBerita',
  RekapBerita = 'RekapBerita',
}

const typeOfLabel: Record<string, string> = { Semua: '', Dolvek: 'Nasional' }
const sameAsLabel = ['Nasional', 'Kwarda', 'Kwarcab', 'Kwarran', 'sekolah', 'SakaSako', 'Saka', 'Sako']

export const BeritaType = {
  /** The type of news that the back end knows by the label of a filter. */
  getTypeString: (label: string) => typeOfLabel[label] ?? (sameAsLabel.includes(label) ? label : 'Gugus Depan'),
}
