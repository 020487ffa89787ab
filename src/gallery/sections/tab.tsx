/*
 * Draws three tab bars that share one selected index, so a tap on any of them moves them all; the
 * six-label bar can push it past the two-label ones.
 */
import { useState } from 'react'
import { CustomTabBar } from '@/components/frame/custom_tab_bar'

const few = ['Semua', 'Selesai']
const many = ['Profil Vantrel', 'Postingan', 'Balasan', 'Media', 'Penghargaan', 'Riwayat Mutasi']

export default { CustomTabBar: Tabs }

function Tabs() {
  const [index, setIndex] = useState(0)
  return (
    <>
      {[few, many].map((labels) => (
        <CustomTabBar key={labels.length} labels={labels} index={index} onTap={setIndex} />
      ))}
      <CustomTabBar labels={few} icons={['bullets', 'check']} index={index} onTap={setIndex} />
    </>
  )
}
