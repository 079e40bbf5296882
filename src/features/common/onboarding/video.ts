/** The film that greets a new user, without the player's own controls. Only web addresses are shown. */
export function onboardingVideo(address: string | undefined): string | undefined {
  if (!address || !URL.canParse(address, location.href)) return undefined
  const url = new URL(address, location.href)
  if (!/^https?:$/.test(url.protocol)) return undefined
  for (const [name, value] of Object.entries({ autoplay: 1, rel: 0, controls: 0, fs: 0, disablekb: 1 }))
    url.searchParams.set(name, String(value))
  return url.href
}
