const nextFrame = () =>
  new Promise<number>(resolve => requestAnimationFrame(time => setTimeout(resolve, 0, time)))

export async function scrollPhotos(speed: number, height: number) {
  const grid = document.querySelector<HTMLElement>('[data-testid="picker.grid"]')!
  const ways = []
  for (const isDown of [true, false]) {
    let last = await nextFrame()
    const begun = last
    const frames: number[] = []
    const isDone = () =>
      isDown ? grid.scrollTop + grid.clientHeight >= height - 300 : grid.scrollTop <= 0
    while (!isDone()) {
      const now = await nextFrame()
      frames.push(now - last)
      grid.scrollTop += ((isDown ? 1 : -1) * speed * Math.min(now - last, 100)) / 1000
      last = now
    }
    frames.sort((a, b) => b - a)
    ways.push({ time: last - begun, frames: frames.length, longest: frames.slice(0, 4), height: grid.scrollHeight, images: document.querySelectorAll('img').length })
  }
  return ways
}
