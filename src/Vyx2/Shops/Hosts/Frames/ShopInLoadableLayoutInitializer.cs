/*
 * Runs a screen in which each button opens one fixed shop, without a table of toggles. OnStart
 * opens the layout, and OnLayoutLoaded connects the buttons, prepares the GenericShopController
 * with its containers and switches to the first shop. Later clicks go through SwitchTo, which
 * keeps one mapping selected. Show and hide events from the shop change the visibility of the
 * buttons around it. The layout and this object end together when the close button is used.
 */
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Opens a layout with one button for each shop, and starts the <see cref="GenericShopController"/> in it.</summary>
public class ShopInLoadableLayoutInitializer : ZephraBehaviour
{
    private UILoadable? containingLayout;
    private ButtonUI? closeButton;
    private ButtonAndShopConfigMapping? currentShopMapping;

    public event Action<UILoadable>? LayoutLoaded;

    [Authored]
    protected string ContainingLayoutId { get; private set; } = "";

    [Authored]
    private GenericShopController GenericShopController { get; set; } = null!;

    [Authored]
    private string ShopContainerName { get; set; } = "";

    [Authored]
    private string JokerPanelContainerName { get; set; } = "";

    [Authored]
    private string CloseButtonName { get; set; } = "";

    /// <summary>The buttons and their shops. The first shop is opened at the start.</summary>
    [Authored]
    private ButtonAndShopConfigMapping[] ButtonAndShopConfigMappings { get; set; } = [];

    protected virtual UILoadable CreateLayout() => ShopUtility.OpenContainingLayout(ContainingLayoutId);

    protected override void OnStart()
    {
        this.Listen<ShopUIEvent>(HandleShopUIEvent);
        containingLayout = CreateLayout();
        containingLayout.Loaded += OnLayoutLoaded;
    }

    protected override void OnDestroyed()
    {
        foreach (var mapping in ButtonAndShopConfigMappings)
            mapping.Dispose();
        // Unsubscribes before closing, so that a layout which is still loading cannot start shops
        // for a destroyed object.
        containingLayout?.Loaded -= OnLayoutLoaded;
        containingLayout.OrNull()?.Close();
    }

    private void OnLayoutLoaded(UILoadable layout)
    {
        UIBase? Part(string name) => layout.GetComponentByName<UIBase>(name);

        closeButton = Part(CloseButtonName) as ButtonUI;
        // Destroying the object leads to OnDestroyed, which closes the layout.
        closeButton?.Clicked += () => SceneObject.Destroy();
        foreach (var mapping in ButtonAndShopConfigMappings)
        {
            mapping.Initialize(Part(mapping.ButtonName) as ButtonUI, Part(mapping.SelectedImageName), Part(mapping.UnselectedImageName));
            mapping.Clicked += SwitchTo;
        }

        // Listeners get the layout before the first shop opens, so they can find their parts in
        // time.
        LayoutLoaded?.Invoke(layout);
        GenericShopController.Initialize(Part(ShopContainerName)?.RectTransform, Part(JokerPanelContainerName)?.Transform);
        // Needs at least one mapping, and must follow Initialize because the shop needs its
        // container.
        SwitchTo(ButtonAndShopConfigMappings[0]);
    }

    private void SwitchTo(ButtonAndShopConfigMapping mapping)
    {
        // The old mapping is deselected before the new one is selected. In this order a second
        // click on the same button leaves it selected.
        currentShopMapping?.IsSelected = false;
        currentShopMapping = mapping;
        mapping.IsSelected = true;
        GenericShopController.SwitchShop(mapping.ShopConfigName, mapping.UseTween);
    }

    private void HandleShopUIEvent(ShopUIEvent e)
    {
        // The start of a slide says nothing about visibility. Without this check it would count as
        // hiding.
        if (e.Type == ShopUIEvent.EventType.TweenBegan)
            return;

        var isVisible = e.Type == ShopUIEvent.EventType.Show;
        closeButton?.Visible = isVisible;
        foreach (var mapping in ButtonAndShopConfigMappings)
            mapping.SetVisibility(isVisible);
    }
}
