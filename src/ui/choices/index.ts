/*
 * Gathers the choice controls into one object. The tabs and the observer are imported with it,
 * while the lists go through `fieldOnDemand`, each with a loader that picks its component out of
 * one shared module.
 */
import { fieldOnDemand } from '../fieldOnDemand'
import LoadMoreObserver from './LoadMoreObserver.vue'
import Tab from './Tab.vue'
import Tabs from './Tabs.vue'

/**
 * An imported module is kept, so later loaders reuse the first load.
 */
const lists = () => import('./lists')
const DynamicOptionsMultipleSelect = fieldOnDemand(() => lists().then((part) => part.DynamicOptionsMultipleSelect))
const LanguagePicker = fieldOnDemand(() => lists().then((part) => part.LanguagePicker))
const SearchSelect = fieldOnDemand(() => lists().then((part) => part.SearchSelect))
const SimpleDropDown = fieldOnDemand(() => lists().then((part) => part.SimpleDropDown))
const TickList = fieldOnDemand(() => lists().then((part) => part.TickList))
const WheelSelector = fieldOnDemand(() => lists().then((part) => part.WheelSelector))

export const choices = {
  DynamicOptionsMultipleSelect,
  LanguagePicker,
  LoadMoreObserver,
  SearchSelect,
  SimpleDropDown,
  Tab,
  Tabs,
  TickList,
  WheelSelector,
}
