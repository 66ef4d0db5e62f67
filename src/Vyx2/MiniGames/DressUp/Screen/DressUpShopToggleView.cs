using Engine.UI;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>The buttons above the clothes: show the game's garments or the player's own, take everything off, or get other garments.</summary>
public sealed class DressUpShopToggleView : View
{
    public event Action? ShopToggled;

    public event Action? WardrobeToggled;

    [Authored]
    private Button ShopButton { get; set; } = null!;

    [Authored]
    private SceneObject ShopButtonSelectedHighlight { get; set; } = null!;

    [Authored]
    private Button WardrobeButton { get; set; } = null!;

    [Authored]
    private SceneObject WardrobeButtonSelectedHighlight { get; set; } = null!;

    [Authored]
    private Button UnequipAllButton { get; set; } = null!;

    [Authored]
    private Button RefreshWardrobeButton { get; set; } = null!;

    public void Reset()
    {
        OnShopClicked();
        RefreshWardrobeButton.IsInteractable = true;

        // The second half of a double click must not pay for another selection.
        App.Events.Renew(RefreshWardrobeButton.SceneObject);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Highlight(isShop: true);
        ShopButton.Clicked.Add(OnShopClicked);
        WardrobeButton.Clicked.Add(OnWardrobeClicked);
        UnequipAllButton.Clicked.Add(() => EventBus.Instance.Publish(new DressUpUnequipAllEvent()));
        RefreshWardrobeButton.Clicked.Add(OnRefreshClicked);
        this.Listen<DressUpRefreshRefusedEvent>(OnRefreshRefused);
    }

    protected override void OnRemoved()
    {
        ShopButton.OrNull()?.Clicked.Remove(OnShopClicked);
        WardrobeButton.OrNull()?.Clicked.Remove(OnWardrobeClicked);
        base.OnRemoved();
    }

    private void OnShopClicked()
    {
        ShopToggled?.Invoke();
        Highlight(isShop: true);
    }

    private void OnWardrobeClicked()
    {
        WardrobeToggled?.Invoke();
        Highlight(isShop: false);
    }

    private void Highlight(bool isShop)
    {
        ShopButtonSelectedHighlight.SetActive(isShop);
        WardrobeButtonSelectedHighlight.SetActive(!isShop);
    }

    private void OnRefreshClicked()
    {
        if (DataModels.Get<Wallet>().GetAmount(Currencies.Hard) < 1)
        {
            EventBus.Instance.Publish(new NotEnoughHardCurrencyEvent());
            return;
        }

        RefreshWardrobeButton.IsInteractable = false;
        EventBus.Instance.Publish(new DressUpRefreshWardrobe());
    }

    private void OnRefreshRefused(DressUpRefreshRefusedEvent e) => RefreshWardrobeButton.IsInteractable = true;
}
