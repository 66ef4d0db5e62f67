/*
 * Supplies the texts for an incomplete store purchase, without a help link.
 */
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class PaymentUnknownMobileErrorPopupViewModel(ILocalizationManager texts)
    : PaymentPopupViewModel(texts, "ZEP_STORE_PURCHASE_INCOMPLETE", "ZEP_STORE_PURCHASE_INCOMPLETE_DETAIL");
