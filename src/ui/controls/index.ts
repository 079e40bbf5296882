/*
 * Gathers the small controls into one object for the rest of the program. They are imported along
 * with it, except the form group, which `fieldOnDemand` loads through its own import and which is
 * given a size of 240px.
 */
import { fieldOnDemand } from '../fieldOnDemand'
import Button from './Button.vue'
import CheckBox from './CheckBox.vue'
import DropDown from './DropDown.vue'
import FieldError from './FieldError.vue'
import Icon from './Icon.vue'
import IconButton from './IconButton.vue'
import Input from './Input.vue'
import Radio from './Radio.vue'
import Spinner from './Spinner.vue'
import TextField from './TextField.vue'
import ToggleButton from './ToggleButton.vue'

/** With it come the rules of its fields, which have their place until then. */
const FormGroup = fieldOnDemand(() => import('../forms/FormGroup.vue'), '240px')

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
  Spinner,
  TextField,
  ToggleButton,
}
