using Zephra.Account;
using Zephra.UI;

namespace Zephra.Social;

public sealed class FriendsBrowserView : BrowserViewBase<BrowserViewModelBase>
{
    /// <summary>The label below the search field; it tells that only players from the player's own country are found.</summary>
    [Authored]
    private SceneObject Country { get; set; } = null!;

    protected override string? HintKey => ViewModel switch
    {
        { Data.Count: 0, HasFailed: false, ActiveSubcategoryType: var list } when IsOfFriends(list) && WhyNoFriends is { } reason => reason,
        { Data: null, HasFailed: false, ActiveCategoryConfig.SubCategories: [] } => "ZEP_FRIENDS_SEARCH_PROMPT",
        { Data.Count: 0, ActiveSubcategoryType: "" } => LocalMail.IsOffered ? "ZEP_FRIENDS_NONE_FOUND_HERE" : "ZEP_FRIENDS_NONE_FOUND",
        _ => base.HintKey,
    };

    /// <summary>What somebody has to do before he can make his first friend; null if he can, or has some.</summary>
    private static string? WhyNoFriends =>
        Managers.RelationshipManager.GetProfileCount(RelationshipState.Approved) == 0 ? AccountGate.LineFor(Wish.Friends)?.Key : null;

    protected override void OnViewModelSet()
    {
        base.OnViewModelSet();
        this.Listen<StandingEvent>(_ => ShowHint());
        Bind(nameof(ViewModel.AddSearchComponent)).To(() => Country.SetActive(ViewModel?.ActiveCategoryConfig is { SubCategories: [] }));
    }

    private static bool IsOfFriends(string? list) => list
        is nameof(FriendBrowserDataProviderMyFriends) or nameof(FriendBrowserDataProviderMyOnlineFriends) or nameof(FriendBrowserDataProviderBffWaitingForOthers);
}
