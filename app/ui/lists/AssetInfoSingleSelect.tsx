import { useCallback, useMemo, type ReactNode } from 'react'
import { pushScene, type SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { isOnTop } from '@/app/ui/scene/useHandOver'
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
  /** Stands above the list. */
  readonly notice?: ReactNode
  readonly showSearch?: boolean
  readonly searchHint?: string
  /** Offers to type a value that the list lacks, on a screen with this title and placeholder. */
  readonly showInput?: boolean
  readonly inputTitle?: string
  readonly inputHint?: string
  /** The list is only read. */
  readonly disableSelect?: boolean
  /** Where it is drawn inside a screen, it cannot close itself: this is called before `onSelect`. */
  readonly onBack?: () => void
  readonly onSelect: (choice: string) => void
}

/** Picks one text out of a list: pushed as a screen, or drawn inside one under its route. */
export function AssetInfoSingleSelect({ navigation, route, onSelect, ...props }: Props) {
  const { onBack = navigation.pop } = props
  const { dataList, disableSelect } = props
  const { search, searchBar } = useSearchText()
  const choices = useMemo(() => choicesFor(dataList, search), [dataList, search])

  const choose = useCallback(
    (choice: string) => {
      if (!isOnTop(navigation)) return
      onBack()
      onSelect(choice)
    },
    [navigation, onBack, onSelect],
  )

  const typeOwn = () =>
    pushScene(navigation, {
      id: 'AssetInfoSingleSelect_InputView',
      component: ManualInputScreen,
      passProps: {
        title: props.inputTitle,
        hint: props.inputHint,
        onSelect: (text: string) => {
          onBack()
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
      {props.notice}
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
