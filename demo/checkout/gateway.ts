import { createHmac, randomBytes, randomUUID } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { GatewayPayment } from '../../src/features/growers/billing/payments/backend'
import { sendFile } from '../files'

/** Known to the payment gateway and to the backend, never to the client. */
const SECRET = randomBytes(32)

interface Order {
  id: string
  /** In paise. */
  amount: number
  customer: string
  /** Payments that have been credited. */
  credited: Set<string>
}

const orders = new Map<string, Order>()

export function createOrder(amount: number, customer: string): Order {
  const order = { id: `order_${randomUUID().slice(0, 13)}`, amount, customer, credited: new Set<string>() }
  orders.set(order.id, order)
  return order
}

const sign = (order: string, payment: string) =>
  createHmac('sha256', SECRET).update(`${order}|${payment}`).digest('hex')

/** The order that a payment is for, if the gateway did sign it. */
export function paidOrder(payment: GatewayPayment): Order | undefined {
  const { razorpay_order_id: order, razorpay_payment_id: id, razorpay_signature: signature } = payment
  return signature === sign(order, id) ? orders.get(order) : undefined
}

function pay(orderId: string): GatewayPayment | undefined {
  if (!orders.has(orderId)) return undefined
  const id = `pay_${randomUUID().slice(0, 13)}`
  return { razorpay_payment_id: id, razorpay_order_id: orderId, razorpay_signature: sign(orderId, id) }
}

/** The stand-in for the gateway's checkout: its script, and the place where the script pays. */
export async function serveCheckout(request: IncomingMessage, response: ServerResponse, address: string) {
  if (address === '/checkout/checkout.js') return sendFile(import.meta.dirname, '/checkout.js', request, response)
  const [, order] = /^\/checkout\/pay\/([\w-]+)$/.exec(address) ?? []
  if (!order || request.method !== 'POST') return false
  const payment = pay(order)
  response.writeHead(payment ? 200 : 404, { 'content-type': 'application/json' }).end(JSON.stringify(payment ?? {}))
  return true
}
