/** The phone's lists ask for more by themselves; the browser's need `listEnds.web.ts`. */
export {}
