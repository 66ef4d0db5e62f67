/*
 * Supplies the texts for a failed purchase completion, with a link to its help article.
 */
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class PaymentCantClaimPopupViewModel(ILocalizationManager texts)
    : PaymentPopupViewModel(texts, "ZEP_PURCHASE_COMPLETION_ERROR", "ZEP_PURCHASE_COMPLETION_ERROR_DETAIL", HelpDeskArticle.CantClaim);
