namespace Zephra.Account;

/// <summary>Opens the help centre's pages about safety, privacy and terms.</summary>
public sealed class LockedProfileController : BaseController
{
    /// <summary>The key of the setting that stores whether this player has seen the safety rules; each player on a machine has his own.</summary>
    public static string SeenPrivacyKey => "seen_privacy_" + DataModels.Get<UserSession>().Profile?.Id;

    public void OpenSafety() => Open(HelpDeskArticle.Safety);

    public void OpenHelp() => Open(HelpDeskArticle.Default);

    public void OpenTerms() => Open(HelpDeskArticle.Terms);

    public void OpenPrivacy() => Open(HelpDeskArticle.Privacy);

    public bool HasSeenSafety() => App.Settings.GetInt(SeenPrivacyKey) != 0;

    public void MarkSafetySeen() => App.Settings.Set(SeenPrivacyKey, 1);

    private static void Open(HelpDeskArticle article) =>
        EventBus.Instance.Publish(new URLEvent(URLEventType.OPEN_URL, GameConfig.Instance.URLConfig.GetArticleUrl(article)));
}
