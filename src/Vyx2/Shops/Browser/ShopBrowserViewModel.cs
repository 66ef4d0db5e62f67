using Vyx2.Avatars;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The tabs of a shop and the first page of the selected tab. The camera shows the part of the avatar that the tab dresses.</summary>
public sealed class ShopBrowserViewModel : ViewModel
{
    private readonly CancellationTokenSource work = new();
    private readonly ShopRendererModelProvider models = new();
    private readonly ShopTabs tabs;
    private ShopBasketBinding? basketBinding;
    private AvatarController? avatarController;
    private bool hasToggledCurrencyBar;

    public ShopBrowserViewModel(IEventBus eventBus)
    {
        EventBus = eventBus;
        tabs = new ShopTabs(ShopCategorySelected, ShopSubCategorySelected);
        Listen<ShopItemClickedEvent>(eventBus, OnShopItemClickedEvent);
        models.PropertyChanged += (_, e) =>
        {
            if (e.PropertyName == nameof(models.HasFailed))
                ShowModels();
        };
    }

    public IEventBus EventBus { get; }

    /// <summary>Cancelled when the model is disposed.</summary>
    public CancellationToken Token => work.Token;

    public ShopConfig? ShopConfigs { get; private set => SetField(ref field, value); }

    /// <summary>Always the same list. The change event is raised once the list is complete.</summary>
    public List<ShopCategoryModel> ShopCategories => tabs.Categories;

    /// <summary>Always empty. This browser has no bar for subcategories; a tab that has subcategories shows the first.</summary>
    public List<ShopCategoryModel> ShopSubCategories { get; } = [];

    public ShopCategoryModel? SelectedCategoryModel { get; private set => SetField(ref field, value); }

    /// <summary>The index of the selected tab's entry in the configuration, which may have more entries than there are tabs.</summary>
    public int SelectedCategoryIndex { get; private set => SetField(ref field, value); } = -1;

    /// <summary>Always the same list. The change event is raised each time the list has been filled.</summary>
    public IReadOnlyList<object>? Data { get; private set => SetField(ref field, value, forcePropertyChange: true); }

    /// <summary>Whether loading the items failed. They are requested again automatically.</summary>
    public bool HasFailed { get; private set => SetField(ref field, value); }

    public ColorPalette[] CurrentColorPalettes => SelectedCategoryModel?.Category.ColorPalettes ?? ShopTabs.DefaultPalettes();

    public ShopBrowserViewModel WithContext(ShopConfig? shopConfig, string[]? globalFilters, ShopModel? shopModel, AvatarController? avatarController)
    {
        this.avatarController = avatarController;
        Initialize(shopConfig, (shopModel ?? new ShopModel()).Apply(shopConfig, globalFilters)).Detach("ShopBrowserViewModel.Initialize failed");
        return this;
    }

    public void UpdateCameraFocus() => AvatarPreviewFocusCameraHelper.CameraFocus(SelectedCategoryModel, avatarController);

    public void ShopCategorySelected(ShopCategoryModel? model)
    {
        if (model is null)
        {
            Report.Error("A category was chosen that is not in the shop");
            return;
        }

        tabs.Select(model);
        SelectedCategoryModel = model;
        SelectedCategoryIndex = Array.IndexOf<SubCategory>(ShopConfigs!.Categories, model.Category);
        UpdateCameraFocus();
        CloseJokerPanel.Dispatch();
        LoadItemsForSelectedCategories().Detach("A category of the shop could not be shown");
    }

    public void ShopSubCategorySelected(ShopCategoryModel? model)
    {
        if (model is null)
        {
            Report.Error("A subcategory was chosen that is not in the shop");
            return;
        }

        tabs.SelectSub(model);
        LoadItemsForSelectedCategories().Detach("A subcategory of the shop could not be shown");
    }

    public override void Dispose()
    {
        if (hasToggledCurrencyBar)
            EventBus.Publish(new ToggleSpecialCurrencyBarEvent());
        SelectedCategoryModel = null;
        work.Cancel();
        models.CancelPageRequest();
        basketBinding?.Dispose();
        base.Dispose();
    }

    private async Task Initialize(ShopConfig? shopConfig, ShopModel shopModel)
    {
        ShopTabs.ThrowIfUnusable(shopConfig);
        ShopConfigs = shopConfig;
        basketBinding = ShopBasketBinding.Bind(
            shopConfig,
            () => LoadItemsForSelectedCategories().Detach("The shop does not show what was bought"),
            () => LoadItemsForSelectedCategories().Detach("The shop does not show what was bought"));
        await tabs.Build(shopConfig, shopModel, Token);
        OnPropertyChanged(nameof(ShopCategories));
        hasToggledCurrencyBar = shopConfig.ShowSpecialCurrencyBar;
        if (hasToggledCurrencyBar)
            EventBus.Publish(new ToggleSpecialCurrencyBarEvent());
        ShopCategorySelected(ShopCategories.FirstOrDefault() ?? throw new InvalidOperationException($"No tab of {shopConfig.Name} has anything to show."));
    }

    private async Task LoadItemsForSelectedCategories()
    {
        if (tabs.SelectedProvider is not { } provider)
            return;

        await models.SetDataProvider(provider, Token);
        Token.ThrowIfCancellationRequested();
        if (provider == tabs.SelectedProvider)
            ShowModels();
    }

    private void ShowModels() => (HasFailed, Data) = (models.HasFailed, models.GetModels());

    private void OnShopItemClickedEvent(ShopItemClickedEvent e) => UpdateCameraFocus();
}
