export const NEW_PAYMENT_STATUS_URL = '/gateway/v2/subscription-manager/payment-status';
export const PENDING_PAYMENT_STATUS_URL = '/gateway/v1/paymentLink/get-order-pending-status';
export const CURRENT_PAYMENT_STATUS = '/gateway/v1/subscription-manager/current-payment-status';
