using System.Collections;
using Zephra.Analytics;

namespace Zephra.UI;

/// <summary>
/// A list of items under tabs of categories and of subcategories, perhaps with a search. Features derive from it and say
/// what happens with an item.
/// </summary>
public class BrowserViewModelBase : ViewModel
{
    private readonly IBrowserController controller;
    private readonly IEventBus eventBus;

    private BrowserSubCategoryConfig? activeSubcategoryConfig;
    private IBrowserDataHandle? waitingForPage;
    private IList? data;
    private string browserType = "";
    private string? dataProvider;
    private object? inputProviderData;
    private bool isOpening = true;
    private CancellationTokenSource requests = new();

    public BrowserViewModelBase(IBrowserController controller, IEventBus eventBus)
    {
        this.controller = controller;
        this.eventBus = eventBus;
        ChangeCategoryCommand = new RelayCommand<string>(id => CategoryClicked(id!));
        ChangeSubCategoryCommand = new RelayCommand<string>(id => SubcategoryClicked(id!));
        RequestPageCommand = new RelayCommand(GetNextPage);
        OpenItemAtCommand = new RelayCommand<int>(OpenItemAt);
        SearchCommand = new RelayCommand<string>(text => Search(text!), text => !string.IsNullOrEmpty(text));
        CloseCommand = new CloseViewModelCommand(this);
    }

    public BrowserConfigBase? BrowserConfig { get; private set => SetField(ref field, value); }

    /// <summary>The items shown. The list grows as pages arrive and is shared within the session, so do not change it here.</summary>
    public IList? Data
    {
        get => data;
        private set => SetField(ref data, value);
    }

    /// <summary>Whether the first items are being loaded.</summary>
    public bool IsLoading { get; private set => SetField(ref field, value); }

    /// <summary>Whether the first items could not be loaded. A click on the tab tries again.</summary>
    public bool HasFailed { get; private set => SetField(ref field, value); }

    public BrowserCategoryConfig? ActiveCategoryConfig { get; private set => SetField(ref field, value); }

    public BrowserCategoriesViewModel? CategoriesViewModel { get; private set => SetField(ref field, value); }

    public BrowserSubcategoriesViewModel? SubcategoriesViewModel { get; private set => SetField(ref field, value); }

    /// <summary>The template of an item in the present category.</summary>
    public string ItemRendererAddressName { get; private set => SetField(ref field, value); } = "";

    /// <summary>Whether the present category can be searched.</summary>
    public bool AddSearchComponent { get; private set => SetField(ref field, value, forcePropertyChange: true); }

    public string ActiveCategoryType => ActiveCategoryConfig?.ContentType ?? "";

    /// <summary>The data provider of the chosen subcategory; empty while search results are shown.</summary>
    public string ActiveSubcategoryType { get; private set; } = "";

    public ICommand<string> ChangeCategoryCommand { get; }

    public ICommand<string> ChangeSubCategoryCommand { get; }

    /// <summary>Starts the creation of a new item. Only features whose players can make items set it.</summary>
    public ICommand<string>? CreateNewItemCommand { get; protected set; }

    public ICommand RequestPageCommand { get; }

    public ICommand CloseCommand { get; }

    public ICommand<int> OpenItemAtCommand { get; }

    public ICommand<string> SearchCommand { get; }

    /// <summary>Loads the list that is shown at present.</summary>
    protected IBrowserDataHandle? Handle { get; private set; }

    /// <summary>Selects the first category and subcategory to show, and starts loading.</summary>
    public virtual BrowserViewModelBase WithContext(IBrowserContext context)
    {
        BrowserConfig = context.Config ?? throw new ArgumentNullException("context.Config");
        (inputProviderData, browserType) = (context.ProviderData, context.BrowserType);
        var first = BrowserConfig.Categories[0];
        ActiveCategoryConfig = FindCategory(context.SelectedCategory);
        SelectSubcategory(FindSubcategory(context.SelectedSubcategory.Length > 0 ? context.SelectedSubcategory : first.SubCategories[0].DataProviderType));
        Initialize();
        return this;
    }

    public override void Dispose()
    {
        ClearCurrentCache();
        requests.Cancel();
        base.Dispose();
    }

    /// <summary>Discards the loaded items of the present list, so that the next request fetches them again.</summary>
    public void ClearCurrentCache() => Handle?.Dispose();

    public void StartFeatureUsage(string featureName, string origin) => eventBus.Publish(new AnalyticsEvent(
        AnalyticsEventType.START_TRACKING_FEATURE_USAGE,
        AnalyticsPayload.ConfigureStartTrackingFeatureUsageEvent(featureName, origin, null, "pop_up", willChangeScene: false)));

    public void StopFeatureUsageTrack(string featureName) => eventBus.Publish(new AnalyticsEvent(
        AnalyticsEventType.FINISH_TRACKING_AND_SEND_FEATURE_USAGE, AnalyticsPayload.ConfigureFinishTrackingFeatureUsageEvent(featureName)));

    protected virtual void Initialize()
    {
        var categories = ViewModelFactory.Create<BrowserCategoriesViewModel>();
        categories.WithContext(BrowserConfig!, BrowserConfig!.Categories.IndexOf(ActiveCategoryConfig!)).ChangeCategoryCommand = ChangeCategoryCommand;
        CategoriesViewModel = categories;
        ShowCategory();
        eventBus.Publish(new BrowserCategoryChangeEvent(browserType, ActiveCategoryType, ""));
    }

    protected virtual void CategoryClicked(string id)
    {
        eventBus.Publish(new BrowserCategoryChangeEvent(browserType, id, ActiveCategoryType));
        CancelRequests();
        ActiveCategoryConfig = FindCategory(id);
        CategoriesViewModel!.SelectedIndex = BrowserConfig!.Categories.IndexOf(ActiveCategoryConfig!);

        // Categories may share a subcategory, which then stays chosen.
        var tabs = ActiveCategoryConfig!.SubCategories;
        SelectSubcategory(tabs.Contains(activeSubcategoryConfig!) ? activeSubcategoryConfig : tabs.FirstOrDefault());
        ShowCategory();
    }

    protected virtual void SubcategoryClicked(string id)
    {
        CancelRequests();
        SelectSubcategory(FindSubcategory(id));
        ShowSubcategories();
        UpdateData(requestMore: false);
    }

    protected virtual void CreateNewItem(string type)
    {
    }

    protected virtual void OpenItemAt(int index)
    {
    }

    /// <summary>Called with the first items, unless the player has chosen another list by then.</summary>
    protected virtual void OnOpened() => isOpening = false;

    /// <summary>Goes on to the first category that has something in the present subcategory. If none has, or the player chooses a list meanwhile, nothing changes.</summary>
    protected async Task OpenFirstCategoryWithItems()
    {
        var token = requests.Token;
        IsLoading = true;
        try
        {
            foreach (var type in BrowserConfig!.Categories.Select(category => category.ContentType).Where(type => type != ActiveCategoryType))
            {
                var list = controller.GetDataHandle(dataProvider!, type, inputProviderData);
                await list.RequestData(token);
                token.ThrowIfCancellationRequested();
                if (list.Data is not { Count: > 0 })
                    continue;

                CategoryClicked(type);
                return;
            }
        }
        finally
        {
            if (!token.IsCancellationRequested)
                IsLoading = false;
        }
    }

    /// <summary>Loads the first page of the chosen list, or the next one.</summary>
    protected virtual void UpdateData(bool requestMore)
    {
        if (dataProvider is not null)
            (requestMore ? RequestMoreData(requests.Token) : RequestData(requests.Token)).Detach("A list was not loaded");
    }

    /// <summary>Loads the present list anew, as much of it as there was. The old one stays until then, so that the player keeps his place in it.</summary>
    protected void Reload()
    {
        ClearCurrentCache();
        if (dataProvider is not null)
            RequestData(requests.Token, Data?.Count ?? 0).Detach("A list was not loaded anew");
    }

    private BrowserCategoryConfig FindCategory(string contentType) =>
        BrowserConfig!.Categories.Find(category => category.ContentType == contentType) ?? BrowserConfig.Categories[0];

    private BrowserSubCategoryConfig? FindSubcategory(string provider)
    {
        var tabs = ActiveCategoryConfig!.SubCategories;
        return tabs.Find(tab => tab.DataProviderType == provider) ?? tabs.FirstOrDefault();
    }

    private void SelectSubcategory(BrowserSubCategoryConfig? subcategory)
    {
        activeSubcategoryConfig = subcategory;
        dataProvider = subcategory?.DataProviderType;
        ActiveSubcategoryType = dataProvider ?? "";
    }

    private void ShowCategory()
    {
        ItemRendererAddressName = ActiveCategoryConfig!.ItemGridRendererCatalogName;
        ShowSubcategories();
        AddSearchComponent = ActiveCategoryConfig.AddSearchFeature;
        UpdateData(requestMore: false);
    }

    private void ShowSubcategories()
    {
        var tabs = SubcategoriesViewModel ?? ViewModelFactory.Create<BrowserSubcategoriesViewModel>();
        tabs.ChangeSubCategoryCommand = ChangeSubCategoryCommand;
        SubcategoriesViewModel = tabs.WithContext(
            BrowserConfig!, ActiveCategoryConfig!, ActiveCategoryConfig!.SubCategories.IndexOf(activeSubcategoryConfig!));
        Data = null;
    }

    private void Search(string text)
    {
        CancelRequests();
        Data = null;
        (dataProvider, ActiveSubcategoryType) = (ActiveCategoryConfig?.SearchConfig?.DataProviderType, "");

        // The request reads the text before its first await; later requests must not get it.
        inputProviderData = text;
        UpdateData(requestMore: false);
        inputProviderData = null;
    }

    private void GetNextPage() => UpdateData(requestMore: true);

    private void CancelRequests()
    {
        isOpening = false;
        requests.Cancel();
        requests = new CancellationTokenSource();
    }

    private async Task RequestData(CancellationToken ct, int wanted = 0)
    {
        var own = Handle = controller.GetDataHandle(dataProvider!, ActiveCategoryType, inputProviderData);
        (IsLoading, HasFailed) = (true, false);
        var hasData = false;
        try
        {
            await own.RequestData(ct);
            while (own == Handle && own.Data.Count < wanted && await own.RequestMoreData(ct) is { Count: > 0 })
            {
                // The next page follows.
            }

            hasData = true;
        }
        finally
        {
            // A newer request may have replaced this one meanwhile.
            if (own == Handle && !ct.IsCancellationRequested)
            {
                if (hasData)
                    SetField(ref data, own.Data, nameof(Data), forcePropertyChange: true);
                (IsLoading, HasFailed) = (false, !hasData);
                if (isOpening && hasData)
                    OnOpened();
            }
        }
    }

    /// <summary>Waits for one page at a time, however often the player comes near the end.</summary>
    private async Task RequestMoreData(CancellationToken ct)
    {
        if (Handle is not { } own || own == waitingForPage)
            return;

        waitingForPage = own;
        try
        {
            var page = await own.RequestMoreData(ct);
            if (page is { Count: > 0 } && own == Handle)
                OnPropertyChanged(nameof(Data));
        }
        finally
        {
            if (own == waitingForPage)
                waitingForPage = null;
        }
    }
}
