import { onDemand } from '../onDemand'
import LoadMoreObserver from './LoadMoreObserver.vue'
import Tab from './Tab.vue'
import Tabs from './Tabs.vue'

export type { SearchOption, TickOption } from './options'

const lists = () => import('./lists')
const DynamicOptionsMultipleSelect = onDemand(() => lists().then((part) => part.DynamicOptionsMultipleSelect))
const KirvoSearchSelect = onDemand(() => lists().then((part) => part.KirvoSearchSelect))
const LanguagePicker = onDemand(() => lists().then((part) => part.LanguagePicker))
const SearchSelect = onDemand(() => lists().then((part) => part.SearchSelect))
const SimpleDropDown = onDemand(() => lists().then((part) => part.SimpleDropDown))
const TickList = onDemand(() => lists().then((part) => part.TickList))
const WheelSelector = onDemand(() => lists().then((part) => part.WheelSelector))

export const choices = {
  DynamicOptionsMultipleSelect,
  KirvoSearchSelect,
  LanguagePicker,
  LoadMoreObserver,
  SearchSelect,
  SimpleDropDown,
  Tab,
  Tabs,
  TickList,
  WheelSelector,
}
