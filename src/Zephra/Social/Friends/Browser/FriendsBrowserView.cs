using Zephra.UI;

namespace Zephra.Social;

public sealed class FriendsBrowserView : BrowserViewBase<BrowserViewModelBase>
{
    /// <summary>The label below the search field; it tells that only players from the player's own country are found.</summary>
    [Authored]
    private SceneObject Country { get; set; } = null!;

    protected override string? HintKey => ViewModel switch
    {
        { Data: null, HasFailed: false, ActiveCategoryConfig.SubCategories: [] } => "ZEP_FRIENDS_SEARCH_PROMPT",
        { Data.Count: 0, ActiveSubcategoryType: "" } => "ZEP_FRIENDS_NONE_FOUND",
        _ => base.HintKey,
    };

    protected override void OnViewModelSet()
    {
        base.OnViewModelSet();
        Bind(nameof(ViewModel.AddSearchComponent)).To(() => Country.SetActive(ViewModel?.ActiveCategoryConfig is { SubCategories: [] }));
    }
}
