import { onDemand } from '../onDemand'
import type DynamicOptionsMultipleSelectType from './DynamicOptionsMultipleSelect.vue'
import type KirvoSearchSelectType from './KirvoSearchSelect.vue'
import type LanguagePickerType from './LanguagePicker.vue'
import type SearchSelectType from './SearchSelect.vue'
import type SimpleDropDownType from './SimpleDropDown.vue'
import type WheelSelectorType from './WheelSelector.vue'
import LoadMoreObserver from './LoadMoreObserver.vue'
import Tab from './Tab.vue'
import Tabs from './Tabs.vue'

export type { SearchOption } from './options'

const lists = () => import('./lists')
const DynamicOptionsMultipleSelect: typeof DynamicOptionsMultipleSelectType = onDemand(() =>
  lists().then((part) => part.DynamicOptionsMultipleSelect),
)
const KirvoSearchSelect: typeof KirvoSearchSelectType = onDemand(() => lists().then((part) => part.KirvoSearchSelect))
const LanguagePicker: typeof LanguagePickerType = onDemand(() => lists().then((part) => part.LanguagePicker))
const SearchSelect: typeof SearchSelectType = onDemand(() => lists().then((part) => part.SearchSelect))
const SimpleDropDown: typeof SimpleDropDownType = onDemand(() => lists().then((part) => part.SimpleDropDown))
const WheelSelector: typeof WheelSelectorType = onDemand(() => lists().then((part) => part.WheelSelector))

export const choices = {
  DynamicOptionsMultipleSelect,
  KirvoSearchSelect,
  LanguagePicker,
  LoadMoreObserver,
  SearchSelect,
  SimpleDropDown,
  Tab,
  Tabs,
  WheelSelector,
}
