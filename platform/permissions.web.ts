// A browser has no photo library to guard: the user picks each file.
export const mayReadPhotos = async (): Promise<boolean> => true
export const askToReadPhotos = mayReadPhotos
