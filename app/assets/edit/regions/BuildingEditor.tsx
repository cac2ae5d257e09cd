/*
 * Edits a building's name, region and street address, and leaves the saving to the `save` function
 * it is given. Each of the three has a state of its own, filled once from the inputs. The region
 * is chosen in RegionPicker, which is mounted only while `isAsking` is true; the other two are
 * typed in place.
 */
import { useState } from 'react'
import { Keyboard, Pressable } from 'react-native'
import { EditorScreen } from '@/app/assets/edit/EditorScreen'
import { ChoiceRow } from '@/app/assets/edit/ledger/ChoiceRow'
import { NameField } from '@/app/assets/edit/NameField'
import { TextField } from '@/app/ui/form/TextField'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import type { SceneProps } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import {
  isAddressTooShort,
  regionIn,
  withAddress,
  type BuildingLocation,
  type SavedLocation,
} from './location'
import { withCity } from './region'
import { RegionPicker } from './RegionPicker'

export type BuildingInputs = {
  readonly title: string
  readonly name: string
  readonly location?: BuildingLocation
  /** Answers whether the service has taken it. */
  readonly save: (name: string, location: SavedLocation) => Promise<boolean>
}

/** The name and the address of a building. */
export function BuildingEditor(props: SceneProps & BuildingInputs) {
  const { title, name: before, location = {}, save, ...screen } = props
  const [name, setName] = useState(before)
  const [region, setRegion] = useState(() => regionIn(location))
  // `Province` holds the street and the number; the province's name is the first of `Districts`.
  const [address, setAddress] = useState(location.Province ?? '')
  const [isAsking, setAsking] = useState(false)

  const ask = () => {
    // The keyboard would otherwise stay open when the picker appears.
    Keyboard.dismiss()
    setAsking(true)
  }
  // Regions are arrays and regionIn builds a new one at each call, so they are compared as joined
  // text; with no region on either side, both are undefined and equal. The region can be undefined
  // until one is chosen, so `save` answers false then. The button that empties the address depends
  // on the address the building came with, not on the text now in the field.
  return (
    <EditorScreen
      {...screen}
      title={title}
      isComplete={name.trim() !== '' && region !== undefined && address.trim() !== ''}
      isUnsaved={
        name !== before ||
        address !== (location.Province ?? '') ||
        region?.join() !== regionIn(location)?.join()
      }
      objection={() => (isAddressTooShort(address) ? '详细地址不能少于5个汉字' : undefined)}
      save={async () =>
        region !== undefined && save(name.trim(), withAddress(location, region, address))
      }
    >
      <NameField value={name} onChange={setName} />
      <ChoiceRow label="所在地区" value={region?.filter(Boolean).join(' ')} onPress={ask} />
      <TextField
        testID="assets.edit.address"
        label="详细地址"
        placeholder="请输入"
        multiline
        value={address}
        onChangeText={setAddress}
      >
        {location.Province?.trim() ? (
          <Pressable role="button" aria-label="清空" hitSlop={12} onPress={() => setAddress('')}>
            <FontIcon type="icon_unselect" size={20} color={appTheme.vhTextSecondary} />
          </Pressable>
        ) : null}
      </TextField>
      {isAsking && (
        <RegionPicker
          start={region && withCity(region)}
          onCancel={() => setAsking(false)}
          onConfirm={chosen => {
            // Closing unmounts the picker, so the next opening starts from the region stored here
            // and not from choices that were cancelled.
            setAsking(false)
            setRegion(chosen)
          }}
        />
      )}
    </EditorScreen>
  )
}
