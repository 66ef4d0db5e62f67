using Engine.UI;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Shows a browser: its tabs, its search and a grid that loads more when the player comes near its end.</summary>
public abstract class BrowserViewBase<TViewModel> : ViewModelView<TViewModel>
    where TViewModel : BrowserViewModelBase
{
    private const int ThresholdLines = 4;

    /// <summary>Delay before the loading wheel appears; lists that load faster show none.</summary>
    private const float SecondsBeforeWheel = 0.4f;

    /// <summary>The data that a renderer sends with a click if the click opens its item.</summary>
    private const string OpenClick = "open";

    private RendererPoolingSetupHandler? rendererSetup;
    private bool mayNeedPage;

    [Authored]
    protected Button TopRightButton { get; private set; } = null!;

    [Authored]
    protected BrowserSearchComponent? SearchComponent { get; private set; }

    [Authored]
    protected BrowserCategories Categories { get; private set; } = null!;

    [Authored]
    protected BrowserSubCategories Subcategories { get; private set; } = null!;

    /// <summary>The container whose width determines the number of columns.</summary>
    [Authored]
    protected RectTransform BaseContainer { get; private set; } = null!;

    [Authored]
    protected ItemRendererGridView RendererGridView { get; private set; } = null!;

    [Authored]
    protected ZephraGridLayout RendererGridLayout { get; private set; } = null!;

    /// <summary>The translation key of the message shown if the list is empty or failed to load; null for no message.</summary>
    protected virtual string? HintKey => ViewModel switch
    {
        { IsLoading: true } => null,
        { HasFailed: true } => "ZEP_BROWSER_FAILED",
        { Data.Count: 0, ActiveSubcategoryType: var provider } => Hints.GetValueOrDefault(provider),
        _ => null,
    };

    [Authored]
    private SceneObject Hint { get; set; } = null!;

    [Authored]
    private TemplateLocalize HintText { get; set; } = null!;

    /// <summary>The loading wheel, which turns while a list loads.</summary>
    [Authored]
    private SceneObject Wheel { get; set; } = null!;

    /// <summary>Translation keys of the messages for empty lists, by data provider.</summary>
    [Authored]
    private Dictionary<string, string> Hints { get; set; } = [];

    /// <summary>Lets the player close the browser even before its view model is set.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        TopRightButton.Clicked.Add(() =>
        {
            if (ViewModel is null)
                Close();
        });
    }

    protected override void OnStarted()
    {
        rendererSetup = new RendererPoolingSetupHandler(RendererGridView);
        RendererGridView.FirstRendererIndexChanged += _ => mayNeedPage = true;
        base.OnStarted();
    }

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        Bind(nameof(model.BrowserConfig)).To(ShowScrollType);
        Bind(nameof(model.Data)).To(ShowData);
        Bind(nameof(model.HasFailed)).To(ShowHint);
        Bind(nameof(model.IsLoading)).To(() =>
        {
            ShowHint();
            ShowWheel().Detach("The wheel of a browser does not turn");
        });
        Bind(nameof(model.ItemRendererAddressName)).To(ShowItemRenderer);
        Bind(nameof(model.ActiveCategoryConfig)).To(RecalculateRendererAmount);
        Bind(nameof(model.CategoriesViewModel)).To(() => Categories.ViewModel = model.CategoriesViewModel);
        Bind(nameof(model.SubcategoriesViewModel)).To(() => Subcategories.ViewModel = model.SubcategoriesViewModel);
        Bind(nameof(model.AddSearchComponent)).To(ShowSearch);
        Bind(RendererGridView).WithValidator(click => click.Data == OpenClick).To(model.OpenItemAtCommand);
        Bind(TopRightButton).To(model.CloseCommand);
    }

    protected override void OnRectChanged()
    {
        RecalculateRendererAmount();
        mayNeedPage = true;
        if (ViewModel is { AddSearchComponent: true })
            SearchComponent.OrNull()?.FitToContainer();
    }

    protected override void OnLateFrame()
    {
        // The number of visible lines is unknown until the first cell has been measured.
        if (!mayNeedPage || RendererGridView.CellSize <= 0f)
            return;

        mayNeedPage = false;
        if (ViewModel is { Data: { } data, RequestPageCommand: var command } && IsNearEnd(data.Count) && command.CanExecute())
            command.Execute();
    }

    protected override void Release()
    {
        base.Release();
        rendererSetup?.Dispose();
    }

    protected virtual void ShowHint()
    {
        var key = HintKey;
        if (key is not null)
            HintText.Key = key;
        Hint.SetActive(key is not null);
    }

    private bool IsNearEnd(int count)
    {
        var columns = RendererGridLayout.ConstraintCount;
        var lastVisible = RendererGridView.FirstRendererIndex / columns + (int)MathF.Ceiling(RendererGridView.ViewportSize / RendererGridView.LineSize);
        return lastVisible >= (count + columns - 1) / columns - ThresholdLines;
    }

    private void ShowScrollType()
    {
        if (ViewModel!.BrowserConfig?.ScrollPropertiesConfig is { } properties)
            RendererGridView.ScrollType = properties.LayoutScrollType;
    }

    private void ShowData()
    {
        RendererGridView.ModelsSource = ViewModel!.Data!;
        mayNeedPage = true;
        ShowHint();
    }

    private void ShowItemRenderer()
    {
        if (ViewModel!.ItemRendererAddressName is { Length: > 0 } address)
            rendererSetup!.SetupRenderers(address, Lifetime);
    }

    private async Task ShowWheel()
    {
        Wheel.SetActive(false);
        if (ViewModel is not { IsLoading: true } model)
            return;

        await App.Loop.Seconds(SecondsBeforeWheel, Lifetime);
        Wheel.SetActive(model.IsLoading && model == ViewModel);
    }

    private void ShowSearch()
    {
        ShowHint();
        if (!SearchComponent.IsAlive())
            return;

        var model = ViewModel!;
        SearchComponent.SceneObject.SetActive(model.AddSearchComponent);
        if (!model.AddSearchComponent)
            return;

        SearchComponent.SearchCommand = model.SearchCommand;
        SearchComponent.Setup(
            model.BrowserConfig?.SubcategoryPropertiesConfig?.SubCategoryPadding.Along(0) ?? 0, model.ActiveCategoryConfig?.SubCategories.Count > 0);
    }

    /// <summary>Computes the columns of the grid from the category's settings and the available width.</summary>
    private void RecalculateRendererAmount()
    {
        if (ViewModel is not { ActiveCategoryConfig: { ItemGridRendererProperties: { } properties } category } model)
            return;

        var (padding, spacing) = (properties.ItemGridRendererPadding, properties.ItemGridRendererSpacing);
        var room = BaseContainer.Width - padding.Along(0) + spacing.X;
        RendererGridLayout.ConstraintCount = properties.UseFixedGridDivderCount
            ? properties.FixedGridDividerCount
            : Math.Max(1, (int)(room / (properties.ItemGridRendererMinWidth + spacing.X)));
        RendererGridLayout.Spacing = spacing;
        RendererGridLayout.Padding = padding with { Top = padding.Top + HeightOfTabs(model.BrowserConfig?.SubcategoryPropertiesConfig, category) };
        RendererGridLayout.OverrideAspectRatio = properties.ItemGridRendererAspectRatio;
    }

    /// <summary>The space that the grid leaves at its top for the subcategory tabs, which scroll away with it.</summary>
    private static int HeightOfTabs(BrowserSubcategoryPropertiesConfig? tabs, BrowserCategoryConfig category) =>
        tabs is null || (category.SubCategories.Count <= 1 && category.HideWithOneSubcategory)
            ? 0
            : (int)tabs.SubcategoryHeight + tabs.SubCategoryPadding.Along(1);
}
