/*
 * Holds one open state, closed at first, shared by all importers.
 */
import { ref } from 'vue'

export const menuOpen = ref(false)

export const toggleMenu = () => {
  menuOpen.value = !menuOpen.value
}
