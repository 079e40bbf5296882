/*
 * Answers /embeds with what a link can be shown as, or with 404 and an empty object.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'

/** What a link leads to, in the oEmbed format: films of a known site, and pictures. */
function embeddable(link: string) {
  // Takes the 11 characters of the film's id and ignores what follows, such as a start time.
  const film = /^https:\/\/(?:www\.youtube\.com\/watch\?v=|youtu\.be\/)([\w-]{11})/.exec(link)?.[1]
  if (film)
    return {
      type: 'video',
      title: 'Film',
      html: `<iframe src="https://www.youtube-nocookie.com/embed/${film}"></iframe><script src="https://www.youtube.com/x.js"></script>`,
    }
  // The ending must close the link: a picture with a query after .png isn't recognised.
  return /^https?:\/\/\S+\.(png|jpe?g|gif)$/.test(link) ? { type: 'photo', url: link } : undefined
}

export function serveEmbeds(request: IncomingMessage, response: ServerResponse, address: string): boolean {
  // False tells the caller that the request is still unanswered.
  if (address !== '/embeds') return false
  const link = new URL(request.url ?? '', 'http://localhost').searchParams.get('url') ?? ''
  const found = embeddable(link)
  response
    .writeHead(found ? 200 : 404, { 'content-type': 'application/json', 'access-control-allow-origin': '*' })
    .end(JSON.stringify(found ?? {}))
  return true
}
