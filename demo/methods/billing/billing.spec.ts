import { expect, it } from 'vitest'
import { billing } from '../../publications/billing'
import { as } from '../../testing'
import { changeCredits, creditHistory, customers } from '../../world'
import { billingOfCustomer } from './customer'

const grower = as('9000000001')
const staff = as('9000000031')

it('adds up to the credits of every customer', () => {
  changeCredits('customer-patil', { type: 'CUSTOMER_CREDIT_ADD_REMOVE', credits: 0.1 + 0.2 })
  for (const { _id, credits = 0 } of customers.all()) {
    const sum = creditHistory(_id, false).reduce((total, change) => total + change.credits, 0)
    expect(sum, _id).toBeCloseTo(credits, 6)
  }
})

it('shows growers their own history alone, and not who of the staff changed it', () => {
  const page = billingOfCustomer.getTransactionHistoryOfCurrentCustomer.call(grower, 0)
  expect(page).toHaveLength(10)
  expect(JSON.stringify(page)).not.toMatch(/updatedBy|generateInvoice/)

  const follow = (who: typeof grower, customer?: string) =>
    billing.transactionHistoryOfCustomer.call(who, customer, 10)[0]!.documents()
  expect(follow(grower)).toEqual(page)
  expect(() => follow(grower, 'customer-krishna')).toThrow()
  expect(follow(staff, 'customer-krishna')).not.toHaveLength(0)
})
