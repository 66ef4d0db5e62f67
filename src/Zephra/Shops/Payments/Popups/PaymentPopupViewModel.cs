/*
 * Fills a generic popup with translated texts when constructed; subclasses mostly just choose the
 * keys and the help article.
 */
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>Tells the player what went wrong with a purchase, and links to the help centre.</summary>
public abstract class PaymentPopupViewModel : GenericPopupViewModel
{
    private readonly HelpDeskArticle? article;

    protected PaymentPopupViewModel(ILocalizationManager texts, string headerKey, string? bodyKey, HelpDeskArticle? article = null)
    {
        this.article = article;
        Header = texts.Translate(headerKey);
        // A subclass may pass no key and set the body later, once it knows the details.
        Body1 = bodyKey is null ? null : texts.Translate(bodyKey);
        Accept = texts.Translate("OK");
        // Without an article there is no link text.
        Link = article is null ? null : texts.Translate("HELP");
    }

    /// <summary>
    /// Static, so that subclasses can use it in the arguments for the base constructor.
    /// </summary>
    protected static bool IsAndroid => Platform.OSName == "android";

    public override void AcceptAction() => Close();

    public override void LinkAction()
    {
        // The fallback covers a call on a popup that has no article.
        EventBus.Instance.Publish(new URLEvent(URLEventType.OPEN_URL, GameConfig.Instance.URLConfig.GetArticleUrl(article ?? HelpDeskArticle.Default)));
        Close();
    }
}
