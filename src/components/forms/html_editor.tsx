import { observer } from 'mobx-react-lite'
import { type ComponentProps, useContext, useEffect, useRef, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import type { HtmlCommands, HtmlLooks } from '@/platform/html_commands'
import { loadPage } from '@/platform/page_code'
import type { Field } from '@/state/form'
import { Remote } from '@/state/remote'
import { DialogUtils } from '@/utils/dialog_utils'
import { filetoBase64 } from '@/utils/file_utils'
import { readHtml } from '@/utils/html_reader'
import { linkTo } from '@/utils/linked_text'
import { isHeld, Place } from '@/utils/place'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed, useTheme } from '@/utils/theme'
import { inks, markers } from '@/utils/tones'
import { showCustomImagePicker } from '../upload/show_custom_image_picker'
import { CustomOnTap } from '../widgets/custom_on_tap'
import { CustomDropdownOption, type DropdownOptionItem } from './custom_dropdown_option'
import { FormField, spoken, useBoxStyles } from './form_field'

type Props = { field: Field<string>; hint?: string }
type Module = typeof import('@/platform/html_input')

/** The editor is heavy: it loads when somebody writes, and only from here, or it would come with the first page. */
const input = new Remote(() => loadPage(() => import('@/platform/html_input')))

/** A text with headings, lists, links and pictures. The field holds it as HTML, and "" while there is nothing to read. */
export const HtmlEditor = (props: Props) => (
  <FormField field={props.field}>
    <RemoteView data={input}>{(module) => <Editor {...module} {...props} />}</RemoteView>
  </FormField>
)

const Editor = observer(function Editor({ HtmlInput, field, hint = '' }: Module & Props) {
  const styles = useStyles()
  const { colors, isDark } = useTheme()
  const { onSurface, inverseSurface, link, outline, ink } = colors
  const editor = useRef<HtmlCommands>(null)
  const shown = useRef(field.value)
  const pictures = useRef(new Map<string, string>())
  const [looks, setLooks] = useState<HtmlLooks>()
  const [isFocused, setFocused] = useState(false)
  const place = useContext(Place)
  const box = useBoxStyles(field, true, isFocused)
  const { accessibilityHint, ...names } = spoken(field)

  useEffect(() => {
    if (field.value === shown.current) return
    shown.current = field.value
    editor.current?.setHtml?.(field.value)
  }, [field.value])

  const change = (html: string) => {
    if (isHeld(place)) return editor.current?.setHtml?.(field.value)
    const text = html.replace(/ src="(picture:\d+)/g, (_, name) => ` src="${pictures.current.get(name)}`)
    shown.current = readHtml(text).length ? text : ''
    if (shown.current !== field.value) field.set(shown.current)
  }

  return (
    <View style={box}>
      <View style={styles.editor}>
        <View style={styles.strip}>{looks && <Tools editor={() => editor.current} looks={looks} />}</View>
        <HtmlInput
          ref={editor}
          spoken={{ role: 'textbox', 'aria-multiline': true, 'aria-description': accessibilityHint, ...names }}
          hint={hint}
          fontSize={FontSize.size14}
          colors={{ text: onSurface, hint: inverseSurface, link, line: outline, marked: ink }}
          isDark={isDark}
          load={() => shown.current}
          onPicture={(name, data) => pictures.current.set(name, data)}
          onChange={change}
          onLooks={setLooks}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
        />
      </View>
    </View>
  )
})

const marks = [
  ['bold', 'Tebal', 'b'],
  ['italic', 'Miring', 'i'],
  ['underline', 'Garis bawah', 'u'],
  ['strike', 'Coret', 's'],
  ['superscript', 'Superskrip', 'sup'],
  ['subscript', 'Subskrip', 'sub'],
] as const

const lists = [
  ['bullets', 'Daftar', 'ul'],
  ['numbers', 'Daftar bernomor', 'ol'],
] as const

const alignments = [
  ['left', 'Rata kiri'],
  ['center', 'Rata tengah'],
  ['right', 'Rata kanan'],
  ['justify', 'Rata kiri dan kanan'],
] as const

const choices = (texts: Record<string, string>): DropdownOptionItem[] =>
  Object.entries(texts).map(([code, text]) => ({ code, text }))

const blocks = choices({
  p: 'Paragraf',
  h1: 'Judul 1',
  h2: 'Judul 2',
  h3: 'Judul 3',
  h4: 'Judul 4',
  blockquote: 'Kutipan',
})
const fonts = choices({ '': 'Huruf aplikasi', Arial: 'Arial', Georgia: 'Georgia', 'Courier New': 'Courier New' })
const sizes = ['', '10px', '12px', '16px', '18px', '24px', '32px'].map((code) => ({
  code,
  text: code.replace('px', '') || 'Ukuran biasa',
}))

const colors = (none: string, tints: Record<string, `#${string}`>): DropdownOptionItem[] => [
  { code: '', text: none, icon: 'unchosen' },
  ...Object.entries(tints).map(([text, color]) => ({ code: color, text, color, icon: 'chosen' as const })),
]
const textColors = colors('Warna biasa', inks)
const highlights = colors('Tanpa sorotan', markers)

function Tools({ editor, looks }: { editor: () => HtmlCommands | null; looks: HtmlLooks }) {
  const has = (tag: string) => looks.tags.includes(tag)
  const addLink = async () => {
    const answer = await DialogUtils.showConfirmDialog({
      title: 'Tambah tautan',
      note: 'Alamat web',
      textButtonConfirm: 'Tambah',
    })
    const address = linkTo(answer?.note ?? '')
    if (address) editor()?.insertLink(address)
  }
  const addPicture = () => showCustomImagePicker(async (file) => editor()?.insertPicture(await filetoBase64(file)))

  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled">
      <Menu
        icon="heading"
        label="Gaya paragraf"
        items={blocks}
        value={blocks.findLast(({ code }) => has(code)) ?? blocks[0]}
        onChosen={(tag) => editor()?.setBlock(tag)}
      />
      <Menu
        icon="font-name"
        label="Jenis huruf"
        items={fonts}
        value={fonts.find(({ code }) => code === (looks.font ?? ''))}
        onChosen={(name) => editor()?.setFont(name)}
      />
      <Menu
        icon="text-size"
        label="Ukuran huruf"
        items={sizes}
        value={sizes.find(({ code }) => code === (looks.size ?? ''))}
        onChosen={(size) => editor()?.setSize(size)}
      />
      {marks.map(([icon, label, tag]) => (
        <Tool key={tag} icon={icon} label={label} isOn={has(tag)} onTap={() => editor()?.toggle(tag)} />
      ))}
      <Menu icon="palette" label="Warna huruf" items={textColors} onChosen={(color) => editor()?.setColor(color)} />
      <Menu
        icon="highlighter"
        label="Warna sorotan"
        items={highlights}
        onChosen={(color) => editor()?.setHighlight(color)}
      />
      {lists.map(([icon, label, tag]) => (
        <Tool key={tag} icon={icon} label={label} isOn={has(tag)} onTap={() => editor()?.toggle(tag)} />
      ))}
      {alignments.map(([side, label]) => (
        <Tool
          key={side}
          icon={`align-${side}`}
          label={label}
          isOn={looks.align === side}
          onTap={() => editor()?.align(side)}
        />
      ))}
      <Tool icon="indent" label="Tambah indentasi" onTap={() => editor()?.indent(true)} />
      <Tool icon="outdent" label="Kurangi indentasi" onTap={() => editor()?.indent(false)} />
      <Tool icon="link" label="Tautan" isOn={has('a')} onTap={addLink} />
      <Tool icon="image" label="Gambar" onTap={addPicture} />
    </ScrollView>
  )
}

type IconName = ComponentProps<typeof Icon>['name']
type MenuProps = {
  icon: IconName
  label: string
  items: DropdownOptionItem[]
  value?: DropdownOptionItem
  onChosen: (code: string) => void
}

const Menu = ({ icon, onChosen, ...rest }: MenuProps) => (
  <CustomDropdownOption
    {...rest}
    trigger={<Icon name={icon} size={Sizes.size20} color="onSurface" />}
    style={useStyles().tool}
    onChanged={({ code }) => onChosen(code)}
  />
)

/** A tool leaves the cursor in the text, where the next letter goes. */
const stayInText = (event: { preventDefault: () => void }) => event.preventDefault()

type ToolProps = { icon: IconName; label: string; isOn?: boolean; onTap: () => void }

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
      <Icon name={icon} size={Sizes.size20} color={isOn ? 'white' : 'onSurface'} />
    </CustomOnTap>
  )
}

const useStyles = themed((colors) => ({
  editor: { flex: 1, minWidth: 0 },
  strip: { height: 44, borderRadius: Sizes.radiusSmall, backgroundColor: colors.surfaceTint },
  // So wide that the edge cuts one in half, and shows that there are more.
  tool: {
    width: Sizes.size55,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Sizes.radiusSmall,
  },
  on: { backgroundColor: colors.primary },
}))
