import DynamicOptionsMultipleSelect from './DynamicOptionsMultipleSelect.vue'
import KirvoSearchSelect from './KirvoSearchSelect.vue'
import LoadMoreObserver from './LoadMoreObserver.vue'
import SearchSelect from './SearchSelect.vue'
import SimpleDropDown from './SimpleDropDown.vue'
import Tab from './Tab.vue'
import Tabs from './Tabs.vue'
import WheelSelector from './WheelSelector.vue'

export type { SearchOption } from './options'

export const choices = {
  DynamicOptionsMultipleSelect,
  KirvoSearchSelect,
  LoadMoreObserver,
  SearchSelect,
  SimpleDropDown,
  Tab,
  Tabs,
  WheelSelector,
}
