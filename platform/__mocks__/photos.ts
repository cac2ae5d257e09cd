import type { Album, PhotoPage, PhotoQuery } from '../photos'

/** A phone without photos; a test gives it some with `jest.mocked(listPhotos).mockResolvedValue`. */
export const listPhotos = jest.fn(async (_query: PhotoQuery): Promise<PhotoPage> => ({
  photos: [],
  endCursor: '',
  hasNextPage: false,
}))
export const listAlbums = jest.fn(async (): Promise<readonly Album[]> => [])
export const countPhotos = jest.fn(async (_album?: string) => 0)
export const savePhoto = jest.fn(async (_address: string) => {})
export const choosePhotos = jest.fn(async () => {})
export const watchPhotos = jest.fn((_onChange: () => void) => () => {})
