import { asNumber, withoutNoise } from '@/format'
import { currencyLabel } from '@/ui/money'

/** An amount as it is held: nothing rounded, and no more digits than it has. */
export const plain = (amount: unknown) => String(withoutNoise(asNumber(amount) || 0))

export const money = (amount: unknown) => currencyLabel.value + plain(amount)
