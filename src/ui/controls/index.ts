import Button from './Button.vue'
import Icon from './Icon.vue'
import Input from './Input.vue'
import Spinner from './Spinner.vue'
import TextField from './TextField.vue'

export const controls = { Button, Icon, Input, Spinner, TextField }
