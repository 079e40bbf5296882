export interface PaymentOrder {
  id: string
}

/** What the payment gateway hands over after a payment. */
export interface GatewayPayment {
  razorpay_payment_id: string
  razorpay_order_id: string
  razorpay_signature: string
}

export interface AccountMethods {
  auditChangePassword(): void
  /** Amounts are in paise. */
  createOrderForPayment(amount: number): PaymentOrder
  verifyPayment(payment: GatewayPayment & { amount: number }): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends AccountMethods {}
}
