import { observer } from 'mobx-react-lite'
import { type ComponentProps, useEffect, useMemo, useRef, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { FONT } from '@/platform/font'
import type { HtmlInputHandle, HtmlLooks } from '@/platform/html_input'
import type { Field } from '@/state/form'
import { Remote } from '@/state/remote'
import { DialogUtils } from '@/utils/dialog_utils'
import { filetoBase64 } from '@/utils/file_utils'
import { readHtml } from '@/utils/html_reader'
import { FontSize, Sizes } from '@/utils/sizes'
import { type Theme, themed, useTheme } from '@/utils/theme'
import { showCustomImagePicker } from '../upload/show_custom_image_picker'
import { CustomOnTap } from '../widgets/custom_on_tap'
import { linkColorIn } from '../widgets/url_text'
import { FormField, spoken, useBoxStyles } from './form_field'

type Props = { field: Field<string>; hint?: string }
type Module = typeof import('@/platform/html_input')

/** The editor is heavy: it loads when somebody writes, and only from here, or it would come with the first page. */
const input = new Remote(() => import('@/platform/html_input'))

/** A text with headings, lists, links and pictures. The field holds it as HTML, and "" while there is nothing to read. */
export const HtmlEditor = (props: Props) => (
  <FormField field={props.field}>
    <RemoteView data={input}>{(module) => <Editor {...module} {...props} />}</RemoteView>
  </FormField>
)

const tools = [
  ['heading', 'Judul bagian', 'h2', 'toggleH2'],
  ['bold', 'Tebal', 'bold', 'toggleBold'],
  ['italic', 'Miring', 'italic', 'toggleItalic'],
  ['underline', 'Garis bawah', 'underline', 'toggleUnderline'],
  ['strike', 'Coret', 'strikeThrough', 'toggleStrikeThrough'],
  ['bullets', 'Daftar', 'unorderedList', 'toggleUnorderedList'],
  ['numbers', 'Daftar bernomor', 'orderedList', 'toggleOrderedList'],
  ['quote', 'Kutipan', 'blockQuote', 'toggleBlockQuote'],
] as const

const alignments = [
  ['left', 'Rata kiri'],
  ['center', 'Rata tengah'],
  ['right', 'Rata kanan'],
  ['justify', 'Rata kiri dan kanan'],
] as const

const looksIn = (theme: Theme) => {
  const { onSurface, primary } = theme.colors
  return {
    h2: { fontSize: FontSize.size18, bold: true },
    a: { color: linkColorIn(theme) },
    blockquote: { borderColor: primary },
    ul: { bulletColor: onSurface, bulletSize: 5 },
    ol: { markerColor: onSurface },
  }
}

const Editor = observer(function Editor({ HtmlInput, field, hint }: Module & Props) {
  const styles = useStyles()
  const theme = useTheme()
  const { colors } = theme
  const editor = useRef<HtmlInputHandle>(null)
  const [first] = useState(field.value)
  const shown = useRef(first)
  /** Until somebody writes, the field keeps its text as it came: the editor leaves out what it cannot show. */
  const isWritten = useRef(false)
  const selected = useRef({ start: 0, end: 0, text: '' })
  /** The picked pictures, which travel inside the text. Phones show them from their files. */
  const pictures = useRef(new Map<string, string>())
  const [looks, setLooks] = useState<HtmlLooks>()
  const [isFocused, setFocused] = useState(false)
  const box = useBoxStyles(field, true, isFocused)
  const htmlStyle = useMemo(() => looksIn(theme), [theme])

  useEffect(() => {
    if (field.value === shown.current) return
    shown.current = field.value
    isWritten.current = false
    editor.current?.setValue(field.value)
  }, [field.value])

  const change = (html: string) => {
    if (!isWritten.current) return
    let text = html.replace(/<\/?html>/g, '')
    for (const [file, picture] of pictures.current) text = text.replaceAll(file, picture)
    shown.current = readHtml(text).length ? text : ''
    if (shown.current !== field.value) field.set(shown.current)
  }
  const addLink = async () => {
    const { start, end, text } = selected.current
    const answer = await DialogUtils.showConfirmDialog({
      title: 'Tambah tautan',
      note: 'Alamat web',
      textButtonConfirm: 'Tambah',
    })
    if (!answer) return
    const address = answer.note.trim()
    editor.current?.setLink(start, end, text || address, /^https?:/i.test(address) ? address : `https://${address}`)
  }
  const addPicture = () =>
    showCustomImagePicker(async (file) => {
      pictures.current.set(file.uri, await filetoBase64(file))
      editor.current?.setImage(file.uri, Sizes.size240, Sizes.size180)
    })

  return (
    <View style={box}>
      <View style={styles.editor}>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.strip}
          contentContainerStyle={styles.tools}
        >
          {tools.map(([icon, label, look, toggle]) => (
            <Tool
              key={icon}
              icon={icon}
              label={label}
              isOn={looks?.[look].isActive}
              onTap={() => editor.current?.[toggle]()}
            />
          ))}
          {alignments.map(([alignment, label]) => (
            <Tool
              key={alignment}
              icon={`align-${alignment}`}
              label={label}
              isOn={looks?.alignment === alignment}
              onTap={() => editor.current?.setTextAlignment(alignment)}
            />
          ))}
          <Tool icon="link" label="Tautan" isOn={looks?.link.isActive} onTap={addLink} />
          <Tool icon="image" label="Gambar" onTap={addPicture} />
        </ScrollView>
        <HtmlInput
          ref={editor}
          {...spoken(field)}
          defaultValue={first}
          placeholder={hint}
          placeholderTextColor={colors.inverseSurface}
          scrollEnabled={false}
          onFocus={() => {
            isWritten.current = true
            setFocused(true)
          }}
          onBlur={() => setFocused(false)}
          onChangeHtml={({ nativeEvent }) => change(nativeEvent.value)}
          onChangeState={({ nativeEvent }) => setLooks(nativeEvent)}
          onChangeSelection={({ nativeEvent }) => {
            selected.current = nativeEvent
          }}
          htmlStyle={htmlStyle}
          style={styles.input}
        />
      </View>
    </View>
  )
})

/** A tool leaves the cursor in the text, where the next letter goes. */
const stayInText = (event: { preventDefault: () => void }) => event.preventDefault()

type ToolProps = { icon: ComponentProps<typeof Icon>['name']; label: string; isOn?: boolean; onTap: () => void }

function Tool({ icon, label, isOn = false, onTap }: ToolProps) {
  const styles = useStyles()
  return (
    <CustomOnTap
      aria-label={label}
      aria-pressed={isOn}
      onTap={onTap}
      {...{ onMouseDown: stayInText }}
      style={[styles.tool, isOn && styles.on]}
    >
      <Icon name={icon} size={Sizes.size20} color={isOn ? '#FAFAFA' : 'onSurface'} />
    </CustomOnTap>
  )
}

const useStyles = themed((colors) => ({
  editor: { flex: 1, minWidth: 0 },
  strip: { flexGrow: 0, borderRadius: 8, backgroundColor: colors.surfaceTint },
  // So wide that the edge cuts one in half, and shows that there are more.
  tools: { gap: 4 },
  tool: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  on: { backgroundColor: colors.primary },
  input: {
    minHeight: 200,
    paddingVertical: Sizes.size12,
    color: colors.onSurface,
    fontFamily: FONT,
    fontSize: FontSize.size14,
  },
}))
