import { topNavigationData } from '@/notices'
import { currentRoute, customer } from '@/session'
import { t } from '@/texts'
import { bottomTabs } from './bottomTabs'
import { showsCustomer } from './chips'
import { menuEntries } from './menuEntries'

/** What leads to the present page from the bars or the menu calls it by name. */
const entryLabel = () => {
  const path = currentRoute()?.path
  return (
    bottomTabs().find(({ url }) => url === path)?.label ?? menuEntries().find(({ target }) => target === path)?.label
  )
}

export const pageTitle = () => topNavigationData.value.title || t(currentRoute()?.meta.area?.title ?? entryLabel())

const HOME = document.title

/** Staff have a tab open for each customer and tell them apart by it. */
export const tabTitle = () => [pageTitle() || HOME, showsCustomer() && customer.value?.name].filter(Boolean).join(' · ')
