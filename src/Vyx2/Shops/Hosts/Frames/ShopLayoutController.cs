/*
 * Loads a ShopLayoutComponent asynchronously and lets its two groups of toggles choose the shop.
 * After the load, Load subscribes to the toggles, announces the layout and calls
 * InitializeShopController, which opens the start shop. Each click combines the label of the
 * clicked toggle with the remembered label of the other group. UpdateToggles renews both
 * remembered labels whenever a shop is shown.
 */
namespace Vyx2.Shops;

/// <summary>Shows hosted shops in a screen that is loaded from a template. If either is closed, the other closes too.</summary>
public sealed class ShopLayoutController : ShopLayoutControllerBase
{
    private ShopLayoutComponent? layout;
    private string? selected1;
    private string? selected2;

    public event Action? OnLayoutLoaded;

    public event Action? LayoutFailed;

    public IReadOnlyList<TweeningObject> ExtraTweeningObjects => layout?.ExtraTweeningObjects ?? [];

    /// <summary>
    /// The containers may be read only after the layout has loaded. InitializeShopController does
    /// so at the end of Load.
    /// </summary>
    protected override RectTransform ShopContainer => layout!.ShopContainer;

    protected override RectTransform? JokerPanelContainer => layout!.JokerPanelContainer;

    protected override RectTransform? PopupContainer => layout!.PopupContainer;

    [Authored]
    private string ShopLayoutAddress { get; set; } = "";

    protected override void LoadContainerLayout() => Load().Detach($"ShopLayoutController.LoadContainerLayout:: failure loading '{ShopLayoutAddress}'");

    protected override void SetButtonsVisibility(bool visible) => layout?.SetTogglesVisibility(visible);

    protected override void UpdateToggles(string? label1, string? label2)
    {
        selected1 = UpdateToggle(label1, label2, layout!.ShopTogglesGroup1);
        selected2 = UpdateToggle(label1, label2, layout.ShopTogglesGroup2);
    }

    protected override void Release()
    {
        // OrNull covers a layout that never loaded or was destroyed first, as when its own close
        // button started this.
        layout.OrNull()?.Close();
        base.Release();
    }

    private static string? UpdateToggle(string? label1, string? label2, ShopToggleComponent[] toggles)
    {
        // If no toggle fits, the whole group is deselected and its label becomes null. For
        // ("Inventory", null), a group without "Inventory" returns null, which the table later
        // reads as its first column or row.
        var selected = toggles.LastOrDefault(toggle => toggle.ShopConfigMapLabel == label1 || toggle.ShopConfigMapLabel == label2);
        foreach (var toggle in toggles)
            toggle.SetSelected(toggle == selected);
        return selected?.ShopConfigMapLabel;
    }

    private async Task Load()
    {
        layout = await Managers.ViewManager.OpenTemplateAsync<ShopLayoutComponent>(ShopLayoutAddress, nameof(UIConfig.FixedLayers.Back), Lifetime);
        if (layout is null)
        {
            // Must be read before Close, which ends this object. LayoutFailed is thus raised only
            // if nobody had closed the controller during the load.
            var isWanted = this.IsAlive();
            Close();
            if (isWanted)
                LayoutFailed?.Invoke();
            return;
        }

        layout.Destroyed += _ => Close();
        foreach (var toggle in layout.ShopTogglesGroup1)
            toggle.Clicked += () => ShowShop(toggle.ShopConfigMapLabel, selected2, toggle.UseTween);
        foreach (var toggle in layout.ShopTogglesGroup2)
            toggle.Clicked += () => ShowShop(selected1, toggle.ShopConfigMapLabel, toggle.UseTween);
        // Comes before the first shop, so that listeners can collect the moving parts before
        // anything slides.
        OnLayoutLoaded?.Invoke();
        InitializeShopController();
    }
}
