/*
 * Supplies the texts for a pending purchase, without a help link.
 */
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class PaymentRetryLaterPopupViewModel(ILocalizationManager texts)
    : PaymentPopupViewModel(texts, "ZEP_PURCHASE_PENDING_TITLE", "ZEP_PURCHASE_DELAYED");
