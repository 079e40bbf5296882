import { onBeforeUnmount, onMounted } from 'vue'

/** Marks on the bar around the page, which other styles go by: from its selector to the class that it gets. */
export function useTopBarMarks(marks: Record<string, string>) {
  const each = (change: 'add' | 'remove') => () => {
    for (const [selector, name] of Object.entries(marks)) document.querySelector(selector)?.classList[change](name)
  }
  onMounted(each('add'))
  onBeforeUnmount(each('remove'))
}
