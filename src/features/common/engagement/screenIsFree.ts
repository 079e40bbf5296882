import { rightAfterOnboarding, routeName } from '@/session'

const LOOK_EVERY = 500

/** Pages that ask something themselves. */
const asks = () => rightAfterOnboarding.value || routeName() === 'nps-survey'
const isFree = () => !document.body.classList.contains('modal-opened') && !asks()

/** One thing at a time asks for the user's attention: runs once nothing else does. Returns a way to call it off. */
export function whenScreenIsFree(run: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>
  const look = () => {
    if (isFree()) run()
    else timer = setTimeout(look, LOOK_EVERY)
  }
  timer = setTimeout(look)
  return () => clearTimeout(timer)
}
