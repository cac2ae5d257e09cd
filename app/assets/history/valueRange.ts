type Range = readonly [bottom: number, top: number]

/** The least height that a chart of values shows: small changes must not look large. */
const LEAST = 3

function widen([bottom, top]: Range): Range {
  let [low, high] = [bottom, top]
  do {
    const more = (high - low) / 5
    low -= more
    high += more
  } while (high - low < LEAST || high <= 0)
  return [low, high]
}

/** Both ends of the axis. Above the highest value there is room for what is written there. */
export function valueRange(lowest: number, highest: number, isEnergy: boolean): Range {
  const top = highest < 0 ? highest : highest / 0.7
  const bottom = lowest >= 0 ? 0 : lowest - (top - lowest) / 5
  if (top === 0 && bottom === 0) return [0, 500]
  if (top === bottom) return [bottom - 1.8, top + 1.2]
  if (top - bottom < 0.001) return [bottom, top + 1]
  return top - bottom < LEAST && !isEnergy ? widen([bottom, top]) : [bottom, top]
}
