/*
 * Explains that purchasing is unavailable, with the Apple text on every platform but Android.
 */
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class PaymentPurchasingUnavailablePopupViewModel(ILocalizationManager texts) : PaymentPopupViewModel(
    texts, "ZEP_PURCHASE_NOT_ALLOWED", IsAndroid ? "ZEP_STORE_ERROR_PURCHASINGUNAVAILABLE_GOOGLE" : "ZEP_STORE_ERROR_PURCHASINGUNAVAILABLE_APPLE");
