using Zephra.Analytics;

namespace Zephra.Account;

/// <summary>Opens the help centre in the browser, and tells analytics when the player returns to the game.</summary>
internal sealed class PasswordHelp(IEventBus eventBus, IAnalyticsPathManager paths, string locationAway, string locationBack)
{
    public bool IsWaitingForFocus { get; private set; }

    public void Open()
    {
        paths.TraverseLogin(locationAway);
        eventBus.Publish(new URLEvent(URLEventType.OPEN_URL, GameConfig.Instance.URLConfig.GetArticleUrl(HelpDeskArticle.Password)));
        IsWaitingForFocus = true;
    }

    public void SetApplicationFocus(bool hasFocus)
    {
        if (!IsWaitingForFocus || !hasFocus)
            return;

        IsWaitingForFocus = false;
        paths.TraverseLogin(locationBack);
    }
}
