const items = new Map<string, string>()

export const readSecret = async (key: string): Promise<string | null> => items.get(key) ?? null

export async function writeSecret(key: string, value: string): Promise<void> {
  items.set(key, value)
}

export async function removeSecret(key: string): Promise<void> {
  items.delete(key)
}
