using Engine.UI;

namespace Zephra.UI;

/// <summary>The search field of a browser. Beside tabs it folds into a button; without tabs it fills the whole bar.</summary>
public sealed class BrowserSearchComponent : Component
{
    private float defaultInputWidth;
    private float horizontalPadding;
    private bool withSubcategories;

    [NotAuthored]
    public ICommand<string>? SearchCommand { get; set; }

    [Authored]
    private Button SearchToggle { get; set; } = null!;

    /// <summary>The toggle's styles: while the input is folded away, and while it is open.</summary>
    [Authored]
    private string FoldedStyle { get; set; } = "";

    [Authored]
    private string UnfoldedStyle { get; set; } = "";

    [Authored]
    private Button SearchButton { get; set; } = null!;

    [Authored]
    private ZepInputField SearchInputBox { get; set; } = null!;

    /// <summary>Holds the toggle, the search button and the input, and is as wide as they are together.</summary>
    [Authored]
    private LineGroup ElementsContainer { get; set; } = null!;

    /// <summary>The area whose width the search bar may fill.</summary>
    [Authored]
    private RectTransform ViewContainer { get; set; } = null!;

    public void Setup(float paddingHorizontal, bool withSubcategories)
    {
        (horizontalPadding, this.withSubcategories) = (paddingHorizontal, withSubcategories);
        SearchToggle.SceneObject.SetActive(withSubcategories);
        ShowInput(!withSubcategories);

        // The results of the last search are gone, so its text goes too.
        SearchInputBox.SetSilently("");
        if (!withSubcategories)
            SearchInputBox.SetFocus();
    }

    /// <summary>Adapts the width at the end of the frame, when the new sizes of the parts are known.</summary>
    public async void FitToContainer()
    {
        try
        {
            await App.Loop.EndOfFrame(Lifetime);
            var input = SearchInputBox.RectTransform;
            var width = ViewContainer.Width - horizontalPadding;
            var inputWidth = withSubcategories
                ? defaultInputWidth
                : width - SearchButton.RectTransform.Width - ElementsContainer.Padding.Along(0) - ElementsContainer.Spacing;
            input.SizeDelta = input.SizeDelta with { X = inputWidth };
            RectTransform.SizeDelta = RectTransform.SizeDelta with { X = withSubcategories ? ElementsContainer.RectTransform.Width : width };
            App.Layout.MarkForRebuild(RectTransform);
        }
        catch (OperationCanceledException)
        {
            // The browser was closed meanwhile.
        }
    }

    protected override void OnCreated()
    {
        defaultInputWidth = SearchInputBox.RectTransform.Width;
        SearchInputBox.Submitted.Add(Search);
        SearchButton.Clicked.Add(() => Search(SearchInputBox.Text));
        SearchToggle.Clicked.Add(() => ShowInput(!SearchInputBox.SceneObject.ActiveSelf));
    }

    private void Search(string text) => SearchCommand?.Execute(text);

    private void ShowInput(bool isVisible)
    {
        SearchInputBox.SceneObject.SetActive(isVisible);
        SearchButton.SceneObject.SetActive(isVisible);
        SearchToggle.Get<ButtonStyler>()?.ApplyStyleId(isVisible ? UnfoldedStyle : FoldedStyle);
        FitToContainer();
    }
}
