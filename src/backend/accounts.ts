import { ref } from 'vue'

/** Id of the signed-in user; known before the user document arrives. */
export const userId = ref<string>()
/** True while a stored sign-in is being tried: nobody is "signed out" meanwhile. */
export const resuming = ref(false)
/** True from the wish to sign out until the server has confirmed; the user is still present. */
export const signingOut = ref(false)

export async function signIn(_user: string, _password: string): Promise<void> {}
export async function signOut(): Promise<void> {}
export async function changePassword(_old: string, _next: string): Promise<void> {}
export const loginToken = (): string | undefined => undefined
