/*
 * Checks useOwnPlace with two screens that share one part of the store and overlap for a while, as
 * during a transition. The search text shows who has cleared what.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Text } from 'react-native'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { acidBucketListDestroyClear, saveSearchResult } from '../acidBucket/acidBucketActions'
import { selectAcidBucket } from '../acidBucket/acidBucketReducer'
import { useOwnPlace } from './useOwnPlace'

function Place() {
  useOwnPlace(acidBucketListDestroyClear)
  return null
}

/**
 * Keys are the names, so closing the first unmounts it alone and the second stays mounted.
 */
function Stack() {
  const [open, setOpen] = useState<readonly string[]>(['first'])
  return (
    <>
      {open.map(name => (
        <Place key={name} />
      ))}
      <Text onPress={() => setOpen(['first', 'second'])}>open the second</Text>
      <Text onPress={() => setOpen(['second'])}>close the first</Text>
    </>
  )
}

test('a screen that still closes leaves the place to the one opened since', () => {
  const { store } = renderWithStore(() => <Stack />)
  const type = (text: string) => act(() => void store.dispatch(saveSearchResult(text)))
  const held = () => selectAcidBucket(store.getState()).AcidBucketListReducer.searchText

  type('first')
  fireEvent.press(screen.getByText('open the second'))
  // The second finds an owner on mounting, empties the place and takes it over.
  expect(held()).toBe('')
  type('second')
  fireEvent.press(screen.getByText('close the first'))
  // The first is no longer the owner, so its cleanup clears nothing.
  expect(held()).toBe('second')
  screen.unmount()
  expect(held()).toBe('')
})
