/*
 * Supplies the texts for a declined payment, without a help link.
 */
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class PaymentDeclinedPopupViewModel(ILocalizationManager texts)
    : PaymentPopupViewModel(texts, "ZEP_PAYMENT_DECLINED", "ZEP_STORE_ERROR_PAYMENTDECLINED");
