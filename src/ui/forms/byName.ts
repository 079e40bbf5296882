import { fieldOnDemand } from '../fieldOnDemand'
import CheckedField from './CheckedField.vue'
import FormSection from './FormSection.vue'
import InputWithValidation from './InputWithValidation.vue'
import RowList from './RowList.vue'
import SelectField from './SelectField.vue'
import SuggestionField from './SuggestionField.vue'

const LongForm = fieldOnDemand(() => import('./LongForm.vue'), '480px')

/** Fields are light: their rules come with the `FormGroup` around them, which a page that is a form imports. */
export const forms = {
  CheckedField,
  FormSection,
  InputWithValidation,
  LongForm,
  RowList,
  SelectField,
  SuggestionField,
}
