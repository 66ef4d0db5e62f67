using Zephra.UI;

namespace Zephra.Creations;

public sealed class UgcBrowserViewModel : BrowserViewModelBase
{
    private readonly IEventBus eventBus;
    private readonly ListsOfVisit lists;
    private CreateUgcButtonVisibility createButton;
    private bool isDisposed;

    public UgcBrowserViewModel(IBrowserController controller, IEventBus eventBus)
        : this(new ListsOfVisit(controller), eventBus)
    {
    }

    private UgcBrowserViewModel(ListsOfVisit lists, IEventBus eventBus)
        : base(lists, eventBus)
    {
        (this.lists, this.eventBus) = (lists, eventBus);
        CreateNewItemCommand = new RelayCommand<string>(type => CreateNewItem(type!), _ => ShowCreateUgcButton);
    }

    public bool ShowCreateUgcButton { get; private set => SetField(ref field, value); }

    public override BrowserViewModelBase WithContext(IBrowserContext context)
    {
        createButton = ((UgcBrowserContext)context).CreateUgcButtonVisibility;
        return base.WithContext(context);
    }

    public override void Dispose()
    {
        if (isDisposed)
            return;

        isDisposed = true;
        eventBus.UnbindFromEvent<UgcCreatedEvent>(OnUgcCreated);
        eventBus.Publish(new UgcBrowserClosedEvent(ActiveCategoryType, ActiveSubcategoryType));
        lists.Forget();
        base.Dispose();
    }

    protected override void Initialize()
    {
        base.Initialize();
        Listen<UgcStoredEvent>(eventBus, OnUgcStored);
        Listen<UgcDeletedEvent>(eventBus, OnUgcDeleted);
        ShowCreateUgcButton = createButton switch
        {
            CreateUgcButtonVisibility.Show => true,
            CreateUgcButtonVisibility.Hide => false,
            _ => ((UgcBrowserConfig)BrowserConfig!).ShowCreateUgcButton,
        };
    }

    /// <summary>
    /// Opens something better than an empty list: the newest creations if none was loved this week, and another kind if a player has made none of the
    /// first.
    /// </summary>
    protected override void OnOpened()
    {
        base.OnOpened();
        if (Data is not { Count: 0 })
            return;

        if (ActiveSubcategoryType == UgcTypeConstants.UgcFilterTopWeeklyUgc)
            SubcategoryClicked(UgcTypeConstants.UgcFilterRecentUgc);
        else if (ActiveSubcategoryType == UgcTypeConstants.UgcFilterProfileUgc)
            OpenFirstCategoryWithItems().Detach("The browser stays at an empty list");
    }

    /// <summary>Listens before the command runs, because its handler may close the browser at once.</summary>
    protected override void CreateNewItem(string type)
    {
        eventBus.UnbindFromEvent<UgcCreatedEvent>(OnUgcCreated);
        eventBus.BindToEvent<UgcCreatedEvent>(OnUgcCreated);
        new CreateUgcCommand().Execute(type);
    }

    protected override void OpenItemAt(int index) => new OpenUgcAtCommand().Execute(new OpenUgcAtCommand.Payload(index, Handle!));

    /// <summary>
    /// Forgets all loaded lists except the one that is shown. That one keeps its order, and its records show the change by
    /// themselves.
    /// </summary>
    private void OnUgcStored(UgcStoredEvent e) => lists.Forget(except: Handle);

    private void OnUgcDeleted(UgcDeletedEvent e) => lists.Forget(except: Handle);

    private void OnUgcCreated(UgcCreatedEvent e)
    {
        ClearCurrentCache();
        UpdateData(requestMore: false);
    }
}
