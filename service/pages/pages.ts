/*
 * Serves each entry of `PAGES` as a complete HTML page with its style inline, so that a page needs
 * no second request.
 */
import Fastify, { type FastifyInstance } from 'fastify'
import { PAGES, type Page } from './texts'

const STYLE = `
  :root { color-scheme: light dark }
  body { max-width: 40rem; margin: 0 auto; padding: 16px 20px 40px }
  body { font: 16px/1.6 system-ui, sans-serif }
  h1 { font-size: 1.375rem; line-height: 1.3 }
  h2 { font-size: 1.0625rem; margin: 1.5em 0 0.25em }
  p { margin: 0 0 0.75em }
`

/**
 * The texts go in unescaped, so a "<" or "&" in them counts as markup.
 */
const html = (language: string, { title, intro, sections }: Page) => `<!doctype html>
<html lang="${language}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>${STYLE}</style>
</head>
<body>
<h1>${title}</h1>
<p>${intro}</p>
${sections.map(([heading, text]) => `<h2>${heading}</h2>\n<p>${text}</p>`).join('\n')}
</body>
</html>`

/** The static-content hosts, with the pages that the app opens. */
export function createPages(): FastifyInstance {
  const host = Fastify()
  for (const [path, page] of Object.entries(PAGES)) {
    // The key has to begin with a two-letter language code: 'zh/privacy' gives "zh" for the `lang`
    // attribute and is served at /app/zh/privacy.htm.
    const language = path.slice(0, 2)
    host.get(`/app/${path}.htm`, (_request, reply) =>
      reply.type('text/html; charset=utf-8').send(html(language, page)),
    )
  }
  return host
}
