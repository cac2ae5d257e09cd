import { useCallback, useMemo } from 'react'
import { pushScene, type SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { SearchBar } from '@/app/ui/widgets/SearchBar'
import { ChoiceList } from './ChoiceList'
import { choicesFor, type Choices } from './choices'
import { ManualInputScreen } from './ManualInputScreen'
import { useSearchText } from './useSearchText'

type Props = SceneProps & {
  readonly title?: string
  readonly dataList?: Choices | null
  readonly showSearch?: boolean
  readonly searchHint?: string
  /** Offers to type a value that the list lacks, on a screen with this title and placeholder. */
  readonly showInput?: boolean
  readonly inputTitle?: string
  readonly inputHint?: string
  /** The list is only read. */
  readonly disableSelect?: boolean
  /** Closes the top screen; the picker calls it before it hands the choice over. */
  readonly onBack: () => void
  readonly onSelect: (choice: string) => void
}

/** Picks one text out of a list: pushed as a screen, or drawn inside one under its route. */
export function AssetInfoSingleSelect({ navigation, route, onBack, onSelect, ...props }: Props) {
  const { dataList, disableSelect } = props
  const { search, searchBar } = useSearchText()
  const choices = useMemo(() => choicesFor(dataList, search), [dataList, search])

  const choose = useCallback(
    (choice: string) => {
      onBack()
      onSelect(choice)
    },
    [onBack, onSelect],
  )

  const typeOwn = () =>
    pushScene(navigation, {
      id: 'AssetInfoSingleSelect_InputView',
      component: ManualInputScreen,
      passProps: {
        title: props.inputTitle,
        hint: props.inputHint,
        onBack,
        onSelect: (text: string) => {
          navigation.pop(2)
          onSelect(text)
        },
      },
    })

  return (
    <Screen navigation={navigation} route={route} title={props.title} onBack={onBack}>
      {props.showSearch && (
        <SearchBar
          {...searchBar}
          hint={props.searchHint || '输入关键字'}
          style={{ backgroundColor: appTheme.vhBgContainer }}
        />
      )}
      <ChoiceList
        choices={choices}
        noMatchText="搜索无结果"
        manualInput={
          props.showInput ? { text: '手动输入', color: colors.GREEN, onPress: typeOwn } : undefined
        }
        onChoose={disableSelect ? undefined : choose}
      />
    </Screen>
  )
}
