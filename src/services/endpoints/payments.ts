export const NEW_PAYMENT_STATUS_URL = '/gateway/v2/subscription-manager/payment-status';
export const PENDING_PAYMENT_STATUS_URL = '/gateway/v1/paymentLink/get-order-pending-status';
export const CURRENT_PAYMENT_STATUS = '/gateway/v1/subscription-manager/current-payment-status';
export const PACKAGE_LIST_URL = '/gateway/v1/subscription-manager/insight-packages';
export const INITIATE_CHECKOUT_URL = '/gateway/v2/subscription-manager/initiate-checkout';

export const PAYMENT_OPTIONS_URL = '/gateway/v1/auction-payment/options';
export const PAYMENT_CHECKOUT_URL = '/gateway/v1/auction-payment/checkout';
export const PAYMENT_STATUS_URL = '/gateway/v1/auction-payment/status';
export const MASTERPLAN_PAYMENT_OPTIONS_URL = '/gateway/v1/masterplan-payment/options';
export const MASTERPLAN_PAYMENT_CHECKOUT_URL = '/gateway/v1/masterplan-payment/checkout';
export const MASTERPLAN_PAYMENT_STATUS_URL = '/gateway/v1/masterplan-payment/status';

export const PAYMENT_ENTITIES_API = '/gateway/v1/listing-payment/entities';
export const PAYMENT_CHECKOUT_ID_GENERATE_API = '/gateway/v1/listing-payment/checkout';
export const PAYMENT_STATUS_API = '/gateway/v1/listing-payment/status';
export const SUBSCIPTION_PACKAGE_PAYMENT_ENTITIES_API = '/gateway/v1/subscription-payment/entities';
export const SUBSCRIPTION_PACKAGE_CHECKOUT_ID_GENERATE = '/gateway/v1/subscription-payment/checkout';
export const SUBSCRIPTION_PACKAGE_PAYMENT_STATUS_API = '/gateway/v1/subscription-payment/status';

export const PAYMENT_INTENT_URL = '/gateway/v1/commission/payment-intents';
export const PROPERTY_COMMISSION_URL = '/gateway/v1/commission/figures';
export const UPDATE_PROPERTY_COMMISSION_URL = '/gateway/v1/commission/update';
