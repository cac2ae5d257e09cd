import Constants from 'expo-constants'

export type PasswordKeyEntry = {
  readonly name: string
  readonly host: string
  readonly key: string
}

/** What one environment differs in from another; the values come from the settings file at build time. */
export type Settings = {
  /** Scheme and host name, without a trailing "/". */
  readonly productionHost: string
  readonly staticHosts: { readonly production: string; readonly support: string }
  readonly mapHost: string
  /** Has the files of orders that come by telephone. */
  readonly callInFileHost: string
  /** What `modules/inventory-ticket/legacy` asks; ends in "/api/". */
  readonly legacyApiUri: string
  readonly supportTelephone: string
  readonly serverHostExample: string
  readonly filingNumber: string
  readonly filingRegistryUri: string
  /** The maker's page on the warranty of devices. */
  readonly warrantyUri?: string
  /**
   * RSA public keys as Base64 text. An entry is for the host of that name and for all below it; the
   * last one that fits the server's host wins.
   */
  readonly passwordKeyTable: {
    readonly defaultKey: string
    readonly entries: readonly PasswordKeyEntry[]
  }
  readonly build: Readonly<Record<string, string>>
}

export const settings = Constants.expoConfig?.extra?.settings as Settings
