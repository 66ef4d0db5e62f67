using Engine.UI;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>A browser of creations, with a button to make one.</summary>
public sealed class UgcBrowserView : BrowserViewBase<UgcBrowserViewModel>
{
    [Authored]
    private Button TopLeftButton { get; set; } = null!;

    /// <summary>Other elements that are shown only if the player can make a creation here.</summary>
    [Authored]
    private SceneObject? MakersWay { get; set; }

    /// <summary>The translation key of the message for an empty list in the player's own profile.</summary>
    [Authored]
    private string? OwnProfileHint { get; set; }

    protected override string? HintKey => ViewModel is { HasFailed: false, ShowCreateUgcButton: true, Data.Count: 0, ActiveSubcategoryType: UgcTypeConstants.UgcFilterProfileUgc }
        ? OwnProfileHint
        : base.HintKey;

    /// <summary>Hides the button for a new creation until there is a view model, since a click would do nothing.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        ShowWaysToMake(false);
    }

    protected override void OnViewModelSet()
    {
        base.OnViewModelSet();
        var model = ViewModel!;
        Bind(nameof(model.ShowCreateUgcButton)).To(() => ShowWaysToMake(model.ShowCreateUgcButton));
        Bind(TopLeftButton).To(model.CreateNewItemCommand!).WithParameterGetter(() => model.ActiveCategoryType);
    }

    private void ShowWaysToMake(bool areShown)
    {
        TopLeftButton.SceneObject.SetActive(areShown);
        MakersWay.OrNull()?.SetActive(areShown);
    }
}
