/*
 * Renders the ledger form of a device without holding its values: a change goes up through
 * `onChange`, and the new values come back as props. Class, type and model form a chain: the lists
 * of the later ones are looked up with the earlier ones, and a new choice higher up empties what
 * lies below it. The rated values at the end follow from the model, so their rows come and go with
 * it.
 */
import { ChoiceRow } from '@/app/assets/edit/ledger/ChoiceRow'
import { DayRow } from '@/app/assets/edit/ledger/DayRow'
import { openChoice } from '@/app/assets/edit/ledger/openChoice'
import { NameField } from '@/app/assets/edit/NameField'
import type { DeviceModels } from '@/app/assets/data/deviceModels'
import { listIn, recordsIn } from '@/app/core/common/actions'
import { TextField } from '@/app/ui/form/TextField'
import { useScene } from '@/app/ui/scene/scene'
import {
  modelsFor,
  ratingFields,
  typesFor,
  withClass,
  withModel,
  withType,
  type DeviceValues,
  type RatingField,
} from './deviceLedger'

type Props = {
  readonly models: DeviceModels
  readonly values: DeviceValues
  /**
   * Carries just the fields that change. A new class thus arrives together with the nulls for the
   * type, the model and the rated values.
   */
  readonly onChange: (news: Partial<DeviceValues>) => void
}

const namesOf = (list: readonly { readonly Name?: string | null }[]) => list.map(({ Name }) => Name)

/** The rows of a device's ledger, which offer what the catalogue knows. */
export function DeviceFields({ models, values, onChange }: Props) {
  const { navigation } = useScene()
  const { factory, general, type, model } = values
  // The message while no class is chosen, and `false` afterwards. An empty class counts as none.
  const noClass = !general && '请先选择设备总称'

  const chooseFactory = () =>
    openChoice(navigation, {
      title: '生产厂家',
      dataList: listIn(models, 'Factories'),
      showInput: true,
      inputTitle: '生产厂家',
      inputHint: '请输入厂家名称',
      // No other field depends on the factory, so choosing the same one again needs no guard.
      onSelect: choice => onChange({ factory: choice }),
    })
  const chooseClass = () =>
    openChoice(navigation, {
      title: '设备总称',
      dataList: namesOf(recordsIn(models, 'DeviceClassDtos')),
      // Choosing the present class again must do nothing: `withClass` would empty the type, the
      // model and the rated values.
      onSelect: choice => choice !== general && onChange(withClass(choice)),
    })
  const chooseType = () =>
    openChoice(
      navigation,
      {
        title: '设备类型',
        dataList: namesOf(typesFor(models, values)),
        showSearch: true,
        searchHint: '请搜索设备类型',
        // If the type has exactly one model, `withType` chooses that too. Otherwise the model
        // becomes null and has to be chosen next.
        onSelect: choice => choice !== type && onChange(withType(models, values, choice)),
      },
      noClass,
    )
  const chooseModel = () =>
    openChoice(
      navigation,
      {
        title: '设备型号',
        dataList: namesOf(modelsFor(models, values)),
        showSearch: true,
        searchHint: '请搜索设备型号',
        showInput: true,
        inputTitle: '设备型号',
        inputHint: '请输入设备型号',
        // A model that the catalogue does not know gets no rating rows, unless its type has just
        // one model: then that one's properties serve, whatever the name.
        onSelect: choice => choice !== model && onChange(withModel(choice)),
      },
      noClass || (!type && '请先选择类型'),
    )

  return (
    <>
      <NameField value={values.name} onChange={name => onChange({ name })} />
      <ChoiceRow label="生产厂家" value={factory} onPress={chooseFactory} />
      <DayRow
        label="生产日期"
        value={values.createDate}
        onChange={createDate => onChange({ createDate })}
      />
      <ChoiceRow label="设备总称" value={general} onPress={chooseClass} />
      <ChoiceRow label="设备类型" value={type} onPress={chooseType} />
      <ChoiceRow
        label="设备型号"
        value={model}
        // The only model of a type can have an empty name: it is chosen all the same.
        placeholder={model === '' ? '' : undefined}
        onPress={chooseModel}
      />
      {ratingFields(models, values).map(field => (
        <RatingRow
          key={field.rating}
          field={field}
          value={values[field.rating]}
          onChange={value => onChange({ [field.rating]: value })}
        />
      ))}
    </>
  )
}

type RatingProps = {
  readonly field: RatingField
  /**
   * Null while nothing is entered. A text field that was emptied gives an empty text, which is
   * left out at saving just like null.
   */
  readonly value: string | null
  readonly onChange: (value: string) => void
}

/** A rated value is chosen or, where the catalogue has no values, typed. It may be left out. */
function RatingRow({ field: { rating, property }, value, onChange }: RatingProps) {
  const { navigation } = useScene()
  const offered = listIn(property, 'Values')
  // Values such as [''] offer nothing to choose, so they lead to the text field as well.
  if (!offered[0]) {
    return (
      <TextField
        label={rating}
        placeholder="请输入(选填)"
        value={value ?? ''}
        onChangeText={onChange}
      />
    )
  }
  const choose = () =>
    openChoice(navigation, {
      title: rating,
      dataList: offered,
      showInput: true,
      inputTitle: rating,
      inputHint: `请输入${rating}`,
      onSelect: onChange,
    })
  // The only value there is shows before it is chosen.
  const shown = value ?? (offered.length === 1 ? offered[0] : undefined)
  // A value that shows only because it is the single one is not in the form yet: until it is
  // chosen, `value` stays null and the rating is not saved.
  return <ChoiceRow label={rating} value={shown} placeholder="请选择(选填)" onPress={choose} />
}
