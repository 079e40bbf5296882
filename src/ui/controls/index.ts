import { onDemand } from '../onDemand'
import Button from './Button.vue'
import CheckBox from './CheckBox.vue'
import DropDown from './DropDown.vue'
import FieldError from './FieldError.vue'
import Icon from './Icon.vue'
import IconButton from './IconButton.vue'
import Input from './Input.vue'
import Radio from './Radio.vue'
import SelectBox from './SelectBox.vue'
import Spinner from './Spinner.vue'
import TextField from './TextField.vue'
import ToggleButton from './ToggleButton.vue'

const FormGroup = onDemand(() => import('../forms').then((form) => form.FormGroup))

export const controls = {
  Button,
  CheckBox,
  DropDown,
  FieldError,
  FormGroup,
  Icon,
  IconButton,
  Input,
  Radio,
  SelectBox,
  Spinner,
  TextField,
  ToggleButton,
}
