import { Wheel } from '@/components/loading/wheel'

/** Stands for a moment where another page is going to open. */
export const OnTheWay = () => <Wheel size="large" aria-label="Memuat" style={{ flex: 1 }} />
