const keyOf = (fileName: string) => `database ${fileName}`

/** SQLite's files have no names that a page could change: the next database gets a name of its own. */
export async function setDatabaseAside(fileName: string): Promise<void> {
  localStorage.setItem(keyOf(fileName), `${Date.now()}-${fileName}`)
}

export const presentName = (fileName: string): string =>
  localStorage.getItem(keyOf(fileName)) ?? fileName
