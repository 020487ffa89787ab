import { observer } from 'mobx-react-lite'
import { type ReactElement, type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { IconButton } from '@/components/buttons/icon_button'
import { Card } from '@/components/frame/card'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { AttachmentCard, openAttachment } from '@/components/widgets/attachment_card'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { type HeldFile, shownFile } from '@/models/file_model'
import type { Form } from '@/state/form'
import { runAction } from '@/state/run_action'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { FormField, type FormFieldProps } from './form_field'

type Values = Record<string, unknown>

/** One kind of what people list about themselves, such as the awards that they hold. */
export type EntryKind<V extends Values> = {
  title: string
  /** Stands above the sheet of an entry that is changed, in place of "Edit" and the title. */
  editTitle?: string
  /** Names the columns of the entries and of their proofs: with them, the entries stand in a table. */
  heads?: [entry: string, proof: string]
  form: () => Form<V>
  inputs: (form: Form<V>) => ReactElement
  line: (entry: V) => { title: string; text?: string; proof?: HeldFile }
}

type Props<V extends Values> = {
  kind: EntryKind<V>
  entries: V[]
  /** Without it the entries can only be read. A promise keeps the sheet open until it is fulfilled. */
  onSaved?: (entry: V, old?: V) => unknown
  onDeleted?: (entry: V) => unknown
}

/** The entries, and a sheet to add or change one. */
export function EntryList<V extends Values>({ kind, entries, onSaved, onDeleted }: Props<V>) {
  const styles = useStyles()
  const open = (old?: V) =>
    showCustomBottomSheetTitle(
      (close) => <EntrySheet kind={kind} old={old} onSaved={onSaved} onClose={close} />,
      old ? (kind.editTitle ?? `Edit ${kind.title}`) : `Tambah ${kind.title}`,
    )
  const options = (entry: V) =>
    onSaved &&
    onDeleted && (
      <About value={kind.line(entry).title}>
        <EditDeleteOption onEdit={() => open(entry)} onDelete={() => onDeleted(entry)} />
      </About>
    )
  return (
    <View style={styles.list}>
      {kind.heads && entries.length > 0 ? (
        <EntryTable kind={kind} heads={kind.heads} entries={entries} options={onSaved && onDeleted && options} />
      ) : (
        entries.map((entry, index) => {
          const { title, text, proof } = kind.line(entry)
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: an entry is known by its place until it is sent
            <Card key={index}>
              <View style={styles.row}>
                <View style={styles.text}>
                  <AppText variant="headlineMedium">{title}</AppText>
                  {text && <AppText color="surface">{text}</AppText>}
                </View>
                {options(entry)}
              </View>
              {proof && <AttachmentCard file={shownFile(proof)} />}
            </Card>
          )
        })
      )}
      {onSaved && (
        // Its label says already what it is for.
        <About value="">
          <CustomButtonAction label={`Tambah ${kind.title}`} icon="plus" onPressed={() => open()} />
        </About>
      )}
    </View>
  )
}

type TableProps<V extends Values> = {
  kind: Pick<EntryKind<V>, 'line'>
  heads: [entry: string, proof: string]
  entries: V[]
  options?: (entry: V) => ReactNode
}

/** The entries by themselves, to be read. */
export function EntryTable<V extends Values>({ kind, heads: [first, second], entries, options }: TableProps<V>) {
  const styles = useStyles()
  return (
    <View role="table">
      <View role="row" style={[styles.line, styles.head]}>
        <AppText role="columnheader" variant="headlineMedium" style={styles.text}>
          {first}
        </AppText>
        {[second, ...(options ? ['Aksi'] : [])].map((head) => (
          <AppText key={head} role="columnheader" variant="headlineMedium" style={styles.narrow}>
            {head}
          </AppText>
        ))}
      </View>
      {entries.map((entry, index) => {
        const { title, text, proof } = kind.line(entry)
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: an entry is known by its place until it is sent
          <View key={index} role="row" style={[styles.line, styles.entry]}>
            <View role="cell" style={styles.text}>
              <AppText variant="bodyLarge">{title}</AppText>
              {text && <AppText color="surface">{text}</AppText>}
            </View>
            <View role="cell" style={styles.narrow}>
              {proof && (
                <IconButton
                  icon="file"
                  color="primary"
                  label={`${second} ${title}`}
                  onTap={() => openAttachment(shownFile(proof))}
                />
              )}
            </View>
            {options && (
              <View role="cell" style={styles.narrow}>
                {options(entry)}
              </View>
            )}
          </View>
        )
      })}
    </View>
  )
}

type SheetProps<V extends Values> = Pick<Props<V>, 'kind' | 'onSaved'> & { old?: V; onClose: () => void }

function EntrySheet<V extends Values>({ kind, old, onSaved, onClose }: SheetProps<V>) {
  const [form] = useState(() => {
    const form = kind.form()
    if (old) form.fill(old)
    return form
  })
  const save = () => {
    if (form.isSending || !form.isValid()) return
    const saved = onSaved?.(form.values, old)
    if (saved instanceof Promise) runAction({ form, run: () => saved, after: onClose })
    else onClose()
  }
  return (
    <>
      {kind.inputs(form)}
      <CustomButtonPrimary label="Simpan" onPressed={save} />
    </>
  )
}

type FieldProps<V extends Values> = FormFieldProps<V[]> & { kind: EntryKind<V> }

/** The same for entries that are sent together with the rest of a form. */
export const EntriesField = observer(function EntriesField<V extends Values>({ kind, ...rest }: FieldProps<V>) {
  const { field } = rest
  const save = (entry: V, old?: V) =>
    field.set(old ? field.value.map((held) => (held === old ? entry : held)) : [...field.value, entry])
  return (
    <FormField {...rest}>
      <EntryList
        kind={kind}
        entries={field.value}
        onSaved={save}
        onDeleted={(entry) => field.set(field.value.filter((held) => held !== entry))}
      />
    </FormField>
  )
}) as <V extends Values>(props: FieldProps<V>) => ReactNode

const useStyles = themed((colors) => ({
  list: { gap: Sizes.size12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  text: { flex: 1, gap: Sizes.size2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8, padding: Sizes.size8 },
  head: { backgroundColor: colors.surfaceTint },
  entry: { borderWidth: 1, borderTopWidth: 0, borderColor: colors.surfaceTint },
  narrow: { width: 64, alignItems: 'center', textAlign: 'center' },
}))
