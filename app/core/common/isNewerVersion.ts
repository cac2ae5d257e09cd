/**
 * Decides whether one dotted version follows another: a part counts by its leading digits, so
 * "3-beta" is 3, and the first part that differs settles it.
 */
const leadingNumber = (part: string): number => Number(/^\d+/.exec(part)?.[0] ?? NaN)

/** Whether the candidate is newer, comparing dotted versions part by part; 1.2 equals 1.2.0. */
export function isNewerVersion(
  current: string | null | undefined,
  candidate: string | null | undefined,
): boolean {
  const refuse = () => {
    console.warn('版本格式错误', current, candidate)
    return false
  }
  if (!current || !candidate) return refuse()

  const held = current.split('.').map(leadingNumber)
  const offered = candidate.split('.').map(leadingNumber)
  for (let i = 0; i < Math.max(held.length, offered.length); i++) {
    const difference = (offered[i] ?? 0) - (held[i] ?? 0)
    // NaN is unequal to 0, so without this check "1.x" against "1.2" would count as not newer
    // without a warning.
    if (Number.isNaN(difference)) return refuse()
    if (difference !== 0) return difference > 0
  }
  return false
}
