using Zephra.Assets;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Tells a player who tries to sign in that his account was deleted, and offers to restore it.</summary>
public sealed class AccountDeletedPopupViewModel : GenericPopupViewModel
{
    private readonly IEventBus eventBus;
    private readonly ILocalizationManager texts;
    private LoginData? typed;

    public AccountDeletedPopupViewModel(ILocalizationManager texts, IEventBus eventBus)
    {
        (this.eventBus, this.texts) = (eventBus, texts);
        Header = texts.Translate("ZEP_ACCOUNT_DELETED_TITLE");
        Body1 = texts.Translate(RestoresAccounts ? "ZEP_LOGIN_DENIED_ACCOUNT_DELETED" : "ZEP_LOGIN_DENIED_ASK");
        Accept = texts.Translate("ZEP_CLOSE");
        Link = texts.Translate("ZEP_CONTACT_SUPPORT");
    }

    private static bool RestoresAccounts => DataModels.Get<DiscoveryDataModel>().KnowsAdditions;

    /// <param name="login">The typed name and password. Without them, or where the backend restores no accounts, the popup does not offer that.</param>
    public AccountDeletedPopupViewModel WithContext(LoginData? login)
    {
        typed = login;
        if (login is not null && RestoresAccounts)
            (Body1, Decline) = (texts.Translate("ZEP_TAKE_ACCOUNT_BACK_QUESTION"), texts.Translate("ZEP_TAKE_ACCOUNT_BACK"));
        return this;
    }

    public override void AcceptAction() => Close();

    public override void DeclineAction()
    {
        Close();
        var wish = new LoginData { LoginName = typed!.LoginName, LoginPassword = typed.LoginPassword, TakesAccountBack = true };
        eventBus.Publish(new LoginEvent(LoginEventType.LOGIN, new LoginPayload { LoginData = wish }));
    }

    public override void LinkAction() =>
        eventBus.Publish(new URLEvent(URLEventType.OPEN_URL, GameConfig.Instance.URLConfig.GetArticleUrl(HelpDeskArticle.Request)));
}
