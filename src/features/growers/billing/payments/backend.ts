export interface PaymentOrder {
  id: string
}

/** What the payment gateway hands over after a payment. */
export interface GatewayPayment {
  razorpay_payment_id: string
  razorpay_order_id: string
  razorpay_signature: string
}

export interface PaymentMethods {
  /** Amounts are in paise. */
  createOrderForPayment(amount: number): PaymentOrder
  /** Books a payment once, however often it is asked. */
  verifyPayment(payment: GatewayPayment & { amount: number }): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends PaymentMethods {}
}
