import { TextField } from '@/app/ui/form/TextField'

type Props = { readonly value: string; readonly onChange: (name: string) => void }

/** The first row of every editor of an asset. */
export const NameField = ({ value, onChange }: Props) => (
  <TextField
    testID="assets.edit.name"
    label="名称"
    placeholder="请输入"
    autoFocus
    returnKeyType="done"
    value={value}
    onChangeText={onChange}
  />
)
