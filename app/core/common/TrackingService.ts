import type { Id } from './id'

type TrackProperties = Readonly<Record<string, string | number | boolean | null | undefined>>

/**
 * Where usage analytics would be reported. None are collected: every operation does nothing. Whether
 * the user agrees to them is known to `appInfo`.
 */
export class TrackingService {
  static userLoginPreSuccess(_user?: unknown): void {}
  static profileSignInWithPUID(_puid?: unknown, _id?: unknown, _name?: unknown): void {}
  static registerSuperProperties(_properties?: unknown): void {}
  static profileSignOff(): void {}
  static formatValueWithUid<T>(value: T): T {
    return value
  }
  static onPageBegin(_page: string, _customerId?: Id, _customerName?: string): void {}
  static onPageEnd(_page: string): void {}
  static onTrackEvent(_event: string, _properties?: TrackProperties): void {}
  static profileSetSp(_partner?: unknown): void {}
  static onTraceInstall(): void {}
}
