using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Shows hosted shops in a screen with up to two groups of toggles. Together the selected toggles choose a shop from a table.</summary>
public abstract class ShopLayoutControllerBase : View
{
    private Array2D<string> shopConfigMatrix = null!;
    private (string? Label1, string? Label2) start;
    private string shopConfigPostfix = "";

    protected abstract RectTransform ShopContainer { get; }

    protected abstract RectTransform? JokerPanelContainer { get; }

    protected abstract RectTransform? PopupContainer { get; }

    /// <summary>The container for the colour picker. If null, the container for popups is used.</summary>
    protected virtual RectTransform? ColorPickerContainer => null;

    [Authored]
    private GenericShopController GenericShopController { get; set; } = null!;

    public void Initialize(Array2D<string> matrix, string? startShopLabel1, string? startShopLabel2, string postfix, IReadOnlyList<string>? extraShopFilters)
    {
        shopConfigMatrix = matrix;
        start = (startShopLabel1, startShopLabel2);
        shopConfigPostfix = postfix;
        GenericShopController.ExtraShopFilters = extraShopFilters;
        this.Listen<ShopUIEvent>(HandleShopUIEvent);
        LoadContainerLayout();
    }

    public virtual void ShowShop(string? label1, string? label2, bool useTween)
    {
        SwitchToShop(shopConfigMatrix.GetElementWithLabels(label1, label2) + shopConfigPostfix, useTween);
        UpdateToggles(label1, label2);
    }

    public void SwitchToShop(string shopConfigName, bool useTween) => GenericShopController.OrNull()?.SwitchShop(shopConfigName, useTween);

    /// <summary>Loads the screen around the shops. Implementations must call <see cref="InitializeShopController"/> when it has loaded.</summary>
    protected abstract void LoadContainerLayout();

    protected abstract void SetButtonsVisibility(bool visible);

    protected abstract void UpdateToggles(string? label1, string? label2);

    protected virtual void InitializeShopController()
    {
        GenericShopController.Initialize(ShopContainer, JokerPanelContainer, PopupContainer, ColorPickerContainer);
        ShowShop(start.Label1, start.Label2, useTween: false);
    }

    private void HandleShopUIEvent(ShopUIEvent e)
    {
        if (e.Type != ShopUIEvent.EventType.TweenBegan)
            SetButtonsVisibility(e.Type == ShopUIEvent.EventType.Show);
    }
}
