import { onDemand } from '../onDemand'
import Button from './Button.vue'
import CheckBox from './CheckBox.vue'
import DropDown from './DropDown.vue'
import FieldError from './FieldError.vue'
import type FormGroupType from '../forms/FormGroup.vue'
import Icon from './Icon.vue'
import Input from './Input.vue'
import type InputWithValidationType from '../forms/InputWithValidation.vue'
import Radio from './Radio.vue'
import SelectBox from './SelectBox.vue'
import Spinner from './Spinner.vue'
import TextField from './TextField.vue'
import ToggleButton from './ToggleButton.vue'

const FormGroup: typeof FormGroupType = onDemand(() => import('../forms').then((form) => form.FormGroup))
const InputWithValidation: typeof InputWithValidationType = onDemand(() =>
  import('../forms').then((form) => form.InputWithValidation),
)

export const controls = {
  Button,
  CheckBox,
  DropDown,
  FieldError,
  FormGroup,
  Icon,
  Input,
  InputWithValidation,
  Radio,
  SelectBox,
  Spinner,
  TextField,
  ToggleButton,
}
