import type { Shot } from '../camera'

export const takePicture = jest.fn(async (): Promise<Shot | null> => ({
  uri: 'file:///camera/shot.jpg',
  fileName: 'shot.jpg',
}))
