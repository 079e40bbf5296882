import { nextTick, ref } from 'vue'
import type { Client } from './client'
import { client } from './connection'
import { isRefusal, LineError, RemoteError, unanswered } from '@/errors'
import { aMoment, LIMITS, until } from '@/limits'
import { sha256 } from './sha256'
import { deviceStore, type Store } from './storage'

const TOKEN = 'loginToken'
/** Sign-ins that ended without a connection: never used again, and revoked on the next line. */
const REVOKE = 'loginTokensToRevoke'

interface Login {
  id: string
  token: string
}

const digest = async (password: string) => ({ digest: await sha256(password), algorithm: 'sha-256' })

function asLogin(answer: unknown): Login {
  if (!(answer as Partial<Login> | undefined)?.id) throw new RemoteError('no-login')
  return answer as Login
}

/** After so many tries without a yes or no the visit goes on signed out; the next one tries again. */
const MOST_TRIES = 5
/** Two windows may write at the same moment: each looks when both are done. */
const WINDOWS_AGREE_MS = 100

export function createAccounts(client: Client, storage: Store, logoutWithin = 5_000) {
  const read = (key: string) => storage.getItem(key) || undefined
  const toRevoke = () => (read(REVOKE) ?? '').split(' ').filter(Boolean)
  const saveToRevoke = (tokens: string[]) => storage.setItem(REVOKE, tokens.join(' '))
  const revoked = (token: string) => saveToRevoke(toRevoke().filter((other) => other !== token))

  const userId = ref<string>()
  const resuming = ref(!!read(TOKEN))
  const signingOut = ref(false)
  const lostListeners: (() => void)[] = []
  let tries = 0
  /** The stored sign-in that this window goes by. */
  let mine: string | undefined
  let revokes = true

  function setUser({ id, token }: Login) {
    if (token) storage.setItem(TOKEN, token)
    mine = read(TOKEN)
    userId.value = id
  }

  function clearUser() {
    client.dropCalls()
    storage.removeItem('firstQuestions')
    mine = undefined
    userId.value = undefined
  }

  function loseLogin() {
    client.documents.clear()
    clearUser()
    lostListeners.forEach((listener) => listener())
  }

  /** Ends when the line does, and soon: a sign-out waits neither for a connection nor for a silent server. */
  const confirmSignOut = () =>
    Promise.race([
      client.ask('logout').then(
        () => true,
        () => false,
      ),
      new Promise<boolean>((resolve) => setTimeout(resolve, logoutWithin, false)),
    ])

  async function revokeOld() {
    for (const token of revokes ? toRevoke() : []) {
      try {
        await client.ask('login', { resume: token })
      } catch (error) {
        if (error instanceof LineError) throw error
        if (isRefusal(error as RemoteError)) revoked(token)
        continue
      }
      if (!(await confirmSignOut())) {
        // This line counts as signed in now: the next one goes without, and the next visit tries again.
        revokes = false
        throw unanswered()
      }
      revoked(token)
    }
  }

  async function resume(token: string) {
    try {
      const login = asLogin(await client.ask('login', { resume: token }))
      tries = 0
      if (userId.value && userId.value !== login.id) {
        // Another window has signed somebody else in: whoever watches sees the one leave before the other comes.
        loseLogin()
        await nextTick()
      }
      setUser(login)
    } catch (error) {
      const refused = isRefusal(error as RemoteError)
      if (error instanceof LineError) throw error
      if (!refused && (userId.value || ++tries < MOST_TRIES)) throw error
      if (refused) storage.removeItem(TOKEN)
      if (userId.value) loseLogin()
    }
  }

  client.onConnected(async (letFollow) => {
    await revokeOld()
    const token = read(TOKEN)
    if (token) {
      const resumed = resume(token)
      // As long as nobody is known, nothing was asked in anybody's name: whoever this is, all that follows is theirs.
      if (!userId.value) letFollow()
      await resumed
    } else if (userId.value) loseLogin()
    resuming.value = false
  })

  /** A sign-in or sign-out in another window counts here too. */
  function followOtherWindows() {
    const compare = () => !signingOut.value && read(TOKEN) !== mine && client.restart()
    globalThis.addEventListener?.('storage', ({ key }) => key === TOKEN && setTimeout(compare, WINDOWS_AGREE_MS))
  }

  return {
    followOtherWindows,
    /** Id of the signed-in user; known before the user document arrives. */
    userId,
    /** True while a stored sign-in is being tried: nobody is "signed out" meanwhile. */
    resuming,
    /** True from the wish to sign out until the server has confirmed; the user is still present. */
    signingOut,
    loginToken: () => read(TOKEN),
    /** For a sign-in that ended without the user's doing. */
    onLoginLost: (listener: () => void) => void lostListeners.push(listener),

    /** With the mobile number or the e-mail address. Done when the user's document is there. */
    async signIn(user: string, password: string, giveUp?: AbortSignal): Promise<void> {
      const login = {
        user: user.includes('@') ? { email: user } : { username: user },
        password: await digest(password),
      }
      try {
        setUser(asLogin(await client.call('login', [login], 'new', giveUp)))
      } catch (error) {
        // The line may count as signed in later on.
        if (giveUp?.aborted) client.restart()
        throw error
      }
      const document = client.subscribe('userData', [])
      const settled = until(() => document.ready.value || !!document.error.value || !userId.value)
      // Without the document one still gets to a page, which then tells what is missing.
      await aMoment(settled, LIMITS.told)
      document.stop()
    },

    async signOut(): Promise<void> {
      if (signingOut.value) return
      signingOut.value = true
      const token = read(TOKEN)
      if (token) saveToRevoke([...toRevoke(), token])
      storage.removeItem(TOKEN)
      const confirmed = await confirmSignOut()
      // A resumed sign-in that was under way may have stored it again.
      storage.removeItem(TOKEN)
      if (confirmed && token) revoked(token)
      clearUser()
      if (!confirmed) {
        client.documents.clear()
        // The old line may still count as signed in.
        client.restart()
      }
      signingOut.value = false
    },

    async changePassword(old: string, next: string): Promise<void> {
      await client.call('changePassword', [await digest(old), await digest(next)])
    },
  }
}

const accounts = createAccounts(client, deviceStore())
accounts.followOtherWindows()

export const { userId, resuming, signingOut, loginToken, signIn, signOut, changePassword } = accounts
