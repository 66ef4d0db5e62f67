using Engine.UI;
using Zephra.Account;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Social;

public sealed class FriendsBrowserView : BrowserViewBase<BrowserViewModelBase>
{
    /// <summary>Leads a player who may not have friends yet to what he has to do first.</summary>
    [Authored]
    private Button WayOut { get; set; } = null!;

    [Authored]
    private TemplateLocalize WayOutText { get; set; } = null!;

    /// <summary>Says that a search has found nobody, and among whom.</summary>
    internal static string NobodyFoundKey => LocalMail.IsOffered ? "ZEP_FRIENDS_NONE_FOUND_HERE" : "ZEP_FRIENDS_NONE_FOUND";

    protected override string? HintKey => WhyNoFriends ?? ViewModel switch
    {
        { Data: null, HasFailed: false, ActiveCategoryConfig.SubCategories: [] } => "ZEP_FRIENDS_SEARCH_PROMPT",
        { Data.Count: 0, ActiveSubcategoryType: "" } => NobodyFoundKey,
        _ => base.HintKey,
    };

    /// <summary>What somebody has to do before he can make his first friend; null if he can, or has some, or looks at something else.</summary>
    private string? WhyNoFriends =>
        ViewModel is { Data.Count: 0, HasFailed: false, ActiveSubcategoryType: var list } && IsOfFriends(list)
        && Managers.RelationshipManager.GetProfileCount(RelationshipState.Approved) == 0
            ? AccountGate.LineFor(Wish.Friends)?.Key
            : null;

    protected override void OnViewModelSet()
    {
        base.OnViewModelSet();
        this.Listen<StandingEvent>(_ => ShowHint());
        Bind(WayOut).To(static () => AccountGate.TakeWayOut(Wish.Friends));
    }

    protected override void ShowHint()
    {
        base.ShowHint();
        var words = WhyNoFriends is null ? null : AccountGate.ButtonFor(Wish.Friends);
        WayOutText.Key = words ?? WayOutText.Key;
        WayOut.SceneObject.SetActive(words is not null);
    }

    private static bool IsOfFriends(string? list) => list
        is nameof(FriendBrowserDataProviderMyFriends) or nameof(FriendBrowserDataProviderMyOnlineFriends) or nameof(FriendBrowserDataProviderBffWaitingForOthers);
}
