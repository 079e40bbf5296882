import { fieldOnDemand } from '../fieldOnDemand'
import { onDemand } from '../onDemand'

const all = () => import('.')

/** For every page by name. One that is a form imports its parts: then it comes whole. */
export const forms = {
  CheckedField: fieldOnDemand(() => all().then((part) => part.CheckedField)),
  FormSection: onDemand(() => all().then((part) => part.FormSection)),
  InputWithValidation: fieldOnDemand(() => all().then((part) => part.InputWithValidation)),
  LongForm: onDemand(() => all().then((part) => part.LongForm)),
  RowList: fieldOnDemand(() => all().then((part) => part.RowList)),
  SelectField: fieldOnDemand(() => all().then((part) => part.SelectField)),
  SuggestionField: fieldOnDemand(() => all().then((part) => part.SuggestionField)),
}
