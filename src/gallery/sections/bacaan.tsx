/*
 * Shows how rich text, video and audio are presented. One long HTML article feeds the viewer
 * directly, and reaches the editor through a button that resets the shared field `tulisan` to it.
 * What is typed there goes into the field, and the observer around that sample redraws both the
 * rendered result and the raw markup beneath it.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { HtmlEditor } from '@/components/forms/html_editor'
import { AppText } from '@/components/label/app_text'
import { ProgressBar } from '@/components/label/progress_bar'
import { HtmlView } from '@/components/media/html_view'
import { VideoView } from '@/components/media/video_view'
import { ResizeOption } from '@/components/widgets/resize_option'
import { ConfigApps } from '@/config/config_apps'
import { useAudio } from '@/platform/audio'
import { Field } from '@/state/form'
import { FontSize } from '@/utils/sizes'

/**
 * Gathers markup that is hard to lay out: inline colours, a picture 4000px wide, a list inside a
 * list, cells spanning rows and columns, and a table row with an empty cell. The script and the
 * last `div` carry their expected outcome in their own text: no alert appears, and the page is not
 * covered.
 */
const article = `<h2>Menyalakan api saat kayu basah</h2>
<p style="color:#111;background:#fff">Kayu di <b>bagian dalam</b> batang yang besar biasanya <i>tetap kering</i>. Belah dahulu, lalu
serut tipis-tipis. Baca juga <a href="https://mervosa.test/panduan">panduan lengkapnya</a>.</p>
<img src="${globalThis.location?.origin}/api/files/foto/api-3.webp" style="width:4000px">
<ol><li>Kumpulkan:<ul><li>ranting sebesar jari</li><li>kulit kayu dan serutan yang disimpan di dalam saku supaya tetap hangat</li></ul></li>
<li>Susun seperti kerucut</li><li>Nyalakan dari arah angin</li></ol>
<blockquote>Api kecil, kopi hangat.<br>Api besar, kayu habis.</blockquote>
<hr><h3 align="center">Ukuran</h3>
<table><tr><td>Luas lubang</td><td>:</td><td>30 × 30 cm<sup>2</sup></td></tr><tr><td>Dalam</td><td>:</td><td>15 cm</td></tr></table>
<table><tr><th rowspan="2">Regu</th><th colspan="2">Kayu</th><th rowspan="2">Waktu sampai air mendidih</th></tr><tr><td>kering</td><td>basah</td></tr>
<tr><td>Elang</td><td></td><td>3 kg</td><td>24 menit</td></tr></table>
<p align="center"><img src="${globalThis.location?.origin}/api/files/foto/api-3.webp" width="120"></p>
<script>alert('Tidak boleh berjalan')</script><iframe src="https://mervosa.test"></iframe>
<img src="http://mervosa.test/pelacak.png"><div style="position:fixed;inset:0;background:red">Tidak menutupi halaman.</div>`

/**
 * Made once when the module loads, not per visit, so its text outlives the page that shows it.
 */
const tulisan = new Field('Deskripsi', '')

export default {
  // The capitalised method is rendered as a component, which is why it may hold state. The size
  // lives here because two children need it: `ResizeOption` reports a new one, and the redraw
  // hands it to `HtmlView`.
  HtmlView() {
    const [fontSize, setFontSize] = useState(FontSize.size14)
    return (
      <>
        <ResizeOption currentSize={fontSize} onChanged={setFontSize} />
        <HtmlView html={article} fontSize={fontSize} />
      </>
    )
  },
  VideoView: () => (
    <>
      <VideoView address="https://youtu.be/dQw4w9WgXcQ" />
      <VideoView address="" />
    </>
  ),
  // Inside the body `useAudio` means the imported hook, since a method's name makes no binding of
  // its own; the call is therefore not recursive. One `toggle` serves both states, and only the
  // button's label follows `isPlaying`.
  useAudio() {
    const { isPlaying, position, duration, toggle } = useAudio(`${ConfigApps.apiUrl}files/suara/lagu.wav`)
    return (
      <>
        <ProgressBar value={position} max={duration} label="Lagu" />
        <CustomButtonOutline label={isPlaying ? 'Jeda' : 'Putar'} onPressed={toggle} />
      </>
    )
  },
  HtmlEditor: observer(() => (
    <>
      <HtmlEditor field={tulisan} hint="Isi Konten. . ." />
      <CustomButtonOutline label="Isi contoh" onPressed={() => tulisan.reset(article)} />
      <HtmlView html={tulisan.value} />
      <AppText variant="labelSmall">{tulisan.value}</AppText>
    </>
  )),
}
