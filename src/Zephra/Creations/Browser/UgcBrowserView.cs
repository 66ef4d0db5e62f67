using Engine.UI;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>What players have made, and a button to make something of one's own.</summary>
public sealed class UgcBrowserView : BrowserViewBase<UgcBrowserViewModel>
{
    [Authored]
    private Button TopLeftButton { get; set; } = null!;

    /// <summary>What else is only there for who can make something.</summary>
    [Authored]
    private SceneObject? MakersWay { get; set; }

    /// <summary>Until there is a model, a click would go nowhere.</summary>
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
