// A page turns with its window, and can hold neither.
export async function holdOrientation(_position: 'portrait' | 'landscape'): Promise<void> {}
export async function releaseOrientation(): Promise<void> {}
