/*
 * Words the refusal of a product for a profile; the body stays null until WithContext fills it in.
 */
using Engine.Text;
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class PaymentProfileCantBuyProductPopupViewModel(ILocalizationManager texts)
    : PaymentPopupViewModel(texts, "ZEP_PRODUCT_NOT_AVAILABLE_FOR_PROFILE", null, HelpDeskArticle.ProfileCantBuyProduct)
{
    private readonly ILocalizationManager texts = texts;

    public PaymentProfileCantBuyProductPopupViewModel WithContext(string productName)
    {
        // Escaping shows any markup in the name as plain text. The "{0}" belongs to the key.
        Body1 = texts.Translate("ZEP_PRODUCT_NOT_AVAILABLE_FOR_PROFILE_DETAIL{0}", [RichText.Escape(productName)]);
        return this;
    }
}
