using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Answers an attempt to sign in with a deleted account.</summary>
public sealed class AccountDeletedPopupViewModel : GenericPopupViewModel
{
    private readonly IEventBus eventBus;

    public AccountDeletedPopupViewModel(ILocalizationManager texts, IEventBus eventBus)
    {
        this.eventBus = eventBus;
        Header = texts.Translate("ZEP_ACCOUNT_DELETED_TITLE");
        Body1 = texts.Translate("ZEP_LOGIN_DENIED_ACCOUNT_DELETED");
        Accept = texts.Translate("ZEP_CLOSE");
        Link = texts.Translate("ZEP_CONTACT_SUPPORT");
    }

    public override void AcceptAction() => Close();

    public override void LinkAction() =>
        eventBus.Publish(new URLEvent(URLEventType.OPEN_URL, GameConfig.Instance.URLConfig.GetArticleUrl(HelpDeskArticle.Request)));
}
