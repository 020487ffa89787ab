import { StatusLabel } from '@/components/label/custom_progress_label'
import { statuses } from '../models/manage_berita_model'

/** How far an article is. A number that nobody knows counts as a draft. */
export const StatusBerita = ({ status }: { status: number }) => <StatusLabel {...(statuses[status] ?? statuses[0])} />
