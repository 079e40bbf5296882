import { SharedRoom } from './sharedRoom'

const DAY = 86_400_000
/** Characters of all answers together, each counted as some more than it has. */
const ROOM = 20_000_000
const EXTRA = 1000
/** Who changes something gets a short answer. To look a long one up again does no harm. */
const LONGEST = 20_000
/** Answers of one line that wait to be confirmed. The rest is remembered in any case. */
const MOST_GIVEN = 1000

const answers = new SharedRoom<Promise<unknown>>(ROOM, DAY)

/** Short ids are counters of one line and mean nothing on the next. */
const isGlobal = (id: string) => id.length > 15 && id.length < 100
/** These change the line itself, so that each line has to do them anew. */
const OF_THE_LINE = ['login', 'logout']

/** Answers of the last day: a call that comes again after a loss isn't carried out twice. `ping` asks the other end. */
export function rememberAnswers(ping: () => void) {
  const given: string[] = []
  let asked: string[] | undefined

  return {
    /** Carries out a call, unless that was done before. Then tell how long its answer was. */
    once(userId = '', method: string, id: string, run: () => Promise<unknown>) {
      if (!isGlobal(id) || OF_THE_LINE.includes(method)) return { answer: run(), told() {} }
      const key = `${userId} ${method} ${id}`
      const answer = answers.get(key) ?? run()
      answers.set(key, userId, answer, EXTRA)
      const told = (length: number) => {
        if (length > LONGEST) return answers.delete(key)
        answers.set(key, userId, answer, length + EXTRA)
        if (given.length < MOST_GIVEN) given.push(key)
      }
      return { answer, told }
    },

    /** Has the other end say that it has got all answers so far: then nobody will ask for them anew. */
    confirm() {
      if (asked || !given.length) return
      asked = given.splice(0)
      ping()
    },
    confirmed() {
      asked?.forEach((key) => answers.delete(key))
      asked = undefined
    },
  }
}
