using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Social;

public sealed class FriendsBrowserView : BrowserViewBase<BrowserViewModelBase>
{
    /// <summary>Stands in the place of a list that has nobody in it.</summary>
    [Authored]
    private SceneObject Hint { get; set; } = null!;

    [Authored]
    private TemplateLocalize HintText { get; set; } = null!;

    /// <summary>The keys of the hints, by data provider.</summary>
    [Authored]
    private Dictionary<string, string> Hints { get; set; } = [];

    protected override void OnViewModelSet()
    {
        base.OnViewModelSet();
        Bind(nameof(ViewModel.Data)).To(ShowHint);
        Bind(nameof(ViewModel.AddSearchComponent)).To(ShowHint);
    }

    private void ShowHint()
    {
        var key = ViewModel switch
        {
            { Data: null, ActiveCategoryConfig.SubCategories: [] } => "ZEP_FRIENDS_SEARCH_PROMPT",
            { Data.Count: 0, ActiveSubcategoryType: "" } => "ZEP_FRIENDS_NONE_FOUND",
            { Data.Count: 0, ActiveSubcategoryType: var provider } => Hints.GetValueOrDefault(provider),
            _ => null,
        };
        if (key is not null)
            HintText.Key = key;
        Hint.SetActive(key is not null);
    }
}
