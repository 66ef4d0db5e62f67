using Zephra.UI;

namespace Zephra.Social;

public sealed class FriendsBrowserView : BrowserViewBase<BrowserViewModelBase>
{
    protected override string? HintKey => ViewModel switch
    {
        { Data: null, ActiveCategoryConfig.SubCategories: [] } => "ZEP_FRIENDS_SEARCH_PROMPT",
        { Data.Count: 0, ActiveSubcategoryType: "" } => "ZEP_FRIENDS_NONE_FOUND",
        _ => base.HintKey,
    };
}
