using Engine.UI;
using Zephra.Account;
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

    protected override string? HintKey => base.HintKey switch
    {
        "VYX2_STUDIO_NONE" when !MayShow => "VYX2_STUDIO_NONE_YET",
        "VYX2_STUDIO_NONE_TOP_WEEK" when !MayShow => "VYX2_STUDIO_NONE_THIS_WEEK",
        var key => key,
    };

    /// <summary>Whether the player could be the first in an empty list.</summary>
    private static bool MayShow => AccountGate.IsOpen(Wish.ShowPage);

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
        this.Listen<StandingEvent>(_ => ShowHint());
        Bind(nameof(model.ShowCreateUgcButton)).To(() => ShowWaysToMake(model.ShowCreateUgcButton));
        Bind(TopLeftButton).To(model.CreateNewItemCommand!).WithParameterGetter(() => model.ActiveCategoryType);
    }

    private void ShowWaysToMake(bool areShown)
    {
        TopLeftButton.SceneObject.SetActive(areShown);
        MakersWay.OrNull()?.SetActive(areShown);
    }
}
