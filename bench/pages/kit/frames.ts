/** Ends when the next frame has been drawn, with the time at which it began. */
export const nextFrame = () =>
  new Promise<number>(resolve => requestAnimationFrame(time => setTimeout(resolve, 0, time)))
