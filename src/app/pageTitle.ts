import { topNavigationData } from '@/notices'
import { currentRoute, customer } from '@/session'
import { t } from '@/texts'
import { showsCustomer } from './chips'

export const pageTitle = () => topNavigationData.value.title || t(currentRoute()?.meta.area?.title)

const HOME = document.title

/** Staff have a tab open for each customer and tell them apart by it. */
export const tabTitle = () => [pageTitle() || HOME, showsCustomer() && customer.value?.name].filter(Boolean).join(' · ')
