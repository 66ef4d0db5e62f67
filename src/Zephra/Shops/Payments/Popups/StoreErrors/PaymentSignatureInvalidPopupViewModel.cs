/*
 * Reports an invalid signature to the player only as an unknown error.
 */
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class PaymentSignatureInvalidPopupViewModel(ILocalizationManager texts)
    : PaymentPopupViewModel(texts, "ZEP_PURCHASE_FAILED", "ZEP_STORE_ERROR_UNKNOWN");
