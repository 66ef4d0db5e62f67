/*
 * Explains that an unfinished payment blocks the purchase; every platform but Android gets the
 * Apple text.
 */
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class PaymentExistingPurchasePendingPopupViewModel(ILocalizationManager texts) : PaymentPopupViewModel(
    texts, "ZEP_PURCHASE_IN_PROGRESS", IsAndroid ? "ZEP_GOOGLE_PAYMENT_BLOCKS_PURCHASE" : "ZEP_APPLE_PAYMENT_BLOCKS_PURCHASE", HelpDeskArticle.ExistingPurchasePending);
