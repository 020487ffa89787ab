import { CustomButtonAction, CustomButtonOutline, CustomButtonPrimary } from '@/components/custom_buttons'

const press = () => {}

export default function Tombol() {
  return (
    <>
      <CustomButtonPrimary label="Simpan" onPressed={press} />
      <CustomButtonPrimary label="Simpan" enabled={false} onPressed={press} />
      <CustomButtonPrimary label="Hapus" isRed onPressed={press} />
      <CustomButtonOutline label="Batal" onPressed={press} />
      <CustomButtonAction label="Lihat semua" onPressed={press} />
    </>
  )
}
