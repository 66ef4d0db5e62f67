using Vyx2.Creations;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>
/// The shop beside a page. A click on an item adds it to the page, even if the player does not own it yet. The shop marks the
/// items that the page uses, and its selected item follows the element that is selected on the page.
/// </summary>
public partial class ArtbookShopController : ZephraBehaviour
{
    /// <summary>The id of the editor's layout, which contains the container for shops.</summary>
    internal const string ContainingLayoutId = "f447d6a0-3b34-4a4b-8b9e-6d76fdef0e12";

    /// <summary>The id of the container for shops in that layout.</summary>
    internal const string ShopContainer = "012bcbbc-6eeb-475a-a5f5-abd775c6f531";

    private static readonly StaticState<ArtbookShopController?> Live = new(() => null);

    private readonly ItemUses uses = new();
    private readonly CancellationTokenSource cancellationTokenSource = new();
    private IArtbookItemPanel? jokerPanel;
    private UGCElement? selectedUgcElement;

    /// <summary>Raised before an item is put on the page.</summary>
    public event Action? OnItemClicked;

    public static ArtbookShopController? Instance => Live.Value.OrNull();

    public ArtbookSplashScreenHider SplashScreenHider { get; } = new();

    public UGCModelFactory Factory { get; set; } = null!;

    /// <summary>Null until the shop has opened.</summary>
    public ShopController? ShopController { get; private set; }

    public ArtbookShopTweener? ShopTweener { get; private set; }

    public ArtbookShopSwitcher? ShopSwitcher { get; private set; }

    protected ArtBookEditor ArtBookEditor { get; private set; } = null!;

    protected virtual string ShopConfigName => "artbook_shop_config";

    protected virtual string ContainerID => ShopContainer;

    protected virtual string FullPopupHeader => "VYX2_ARTBOOKS_NOMORESPACE_HEADER";

    protected virtual string FullPopupBody => "VYX2_ARTBOOKS_NOMORESPACE";

    private static ArtbookEditAvatarShopController? EditAvatarShop => ArtbookEditAvatarShopController.Instance;

    public bool IsUsed(object? model) => GetUGCElements(model).Count > 0;

    public IReadOnlyList<UGCElement> GetUGCElements(object? model) => uses.Of(model);

    /// <summary>Shows or hides the marks on used items. They are hidden while another shop is open, which has marks of its own.</summary>
    public void SetItemRelationsIsUsed(bool value) => uses.MarkAll(value);

    public void OnJokerPanelCreated(IArtbookItemPanel panel)
    {
        jokerPanel = panel;
        if (selectedUgcElement.IsAlive())
            panel.Show(selectedUgcElement);
        SplashScreenHider.OnJokerPanelReady();
    }

    public void OnTargetUGCElementUpdated(UGCElement? element)
    {
        Selection.Item = element?.GetModel()?.Model as IUsableItem;
        SetSelectedModel(element);
    }

    public void SetSelectedModel(UGCElement? element)
    {
        selectedUgcElement = element;
        (element?.GetModel()?.Model as IUsableItem)?.Select();
        jokerPanel?.CloseColorPicker();
        jokerPanel?.Show(element);
        if (ShopSwitcher is { IsForAvatar: true } switcher)
            switcher.SwitchToNormalArtbookShop();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Live.Value = this;
        ArtBookEditor = this.Get<ArtBookEditor>()!;
        ArtBookEditor.TargetUGCElementUpdated += OnTargetUGCElementUpdated;
        this.Listen<ArtbookUIEvent>(HandleArtbookUIEvent);
    }

    protected override void OnDestroyed()
    {
        if (Live.Value == this)
            Live.Value = null;
        uses.Clear();
        Selection.Item = null;
        ArtBookEditor.TargetUGCElementUpdated -= OnTargetUGCElementUpdated;
        ShopSwitcher?.Dispose();
        cancellationTokenSource.Cancel();
        base.OnDestroyed();
    }

    protected virtual Task<ShopController> LoadShop(CancellationToken token) => ShopUtility.OpenShop(ShopConfigName, ContainerID, isGenderSpecific: false, token);

    protected virtual void CreateShopTweener()
    {
        ShopTweener = ArtbookShopTweener.AddTo(ShopController!, this.Get<UGCSelection>()!.UGCSelectionModel);
        selectedCategory = ShopController!.GetShopConfig().Categories[0];
    }

    private void HandleArtbookUIEvent(ArtbookUIEvent e)
    {
        switch (e.Type)
        {
            case ArtbookUIEvent.EventType.NormalOwnedRendererClicked:
                OnClickedShopItem();
                break;
            case ArtbookUIEvent.EventType.NormalUnownedRendererClicked:
                OnClickedShopItem(e.ClickedModel, e.ForceSelect);
                break;
            case ArtbookUIEvent.EventType.NormalCategoryClicked:
                OnClickedCategory();
                break;
            case ArtbookUIEvent.EventType.UILoaded:
                LoadShop().Detach("The shop of the art book did not open");
                break;
        }
    }

    private async Task LoadShop()
    {
        try
        {
            ShopController = await LoadShop(cancellationTokenSource.Token);
            CreateShopTweener();
            ShopSwitcher = new ArtbookShopSwitcher(ShopController.RectTransform);
        }
        finally
        {
            // Without a shop the page can still be seen, saved and left.
            if (this.IsAlive())
                SplashScreenHider.OnShopReady();
        }
    }
}
