/*
 * Opens a layout by its id, finds containers and toggles in it by name, and lets the toggles
 * choose the hosted shop. LoadContainerLayout waits for the layout; OnLayoutLoaded then sets up
 * the buttons, tells listeners and starts the first shop. A click on a toggle goes through
 * ShowShop in the base class, which switches the shop and then calls UpdateToggles. The two
 * selected toggles are the state that links one click to the next.
 */
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Shows hosted shops in a screen that is built from a layout. It finds the parts of the layout by their names.</summary>
public class ShopWithLoadableLayoutController : ShopLayoutControllerBase
{
    /// <summary>
    /// Null until a shown label fits a toggle of the group. After that the field keeps its last
    /// toggle.
    /// </summary>
    private ShopToggle? selectedToggle1;
    private ShopToggle? selectedToggle2;
    private ButtonUI? closeButton;

    public event Action<UILoadable>? LayoutLoaded;

    public UILoadable? ContainingLayout { get; private set; }

    /// <summary>
    /// Searches the layout at each access, so it needs a loaded layout that contains this
    /// container. The other two containers may be missing.
    /// </summary>
    protected override RectTransform ShopContainer => Find(ShopContainerName)!;

    protected override RectTransform? JokerPanelContainer => Find(JokerPanelContainerName);

    protected override RectTransform? PopupContainer => Find(PopupContainerName);

    [Authored]
    protected string ContainingLayoutId { get; private set; } = "";

    [Authored]
    private string ShopContainerName { get; set; } = "";

    [Authored]
    private string JokerPanelContainerName { get; set; } = "";

    [Authored]
    private string PopupContainerName { get; set; } = "";

    [Authored]
    private string CloseButtonName { get; set; } = "";

    [Authored]
    private ShopToggle[] ShopTogglesGroup1 { get; set; } = [];

    [Authored]
    private ShopToggle[] ShopTogglesGroup2 { get; set; } = [];

    private IEnumerable<ShopToggle> Toggles => ShopTogglesGroup1.Concat(ShopTogglesGroup2);

    protected virtual UILoadable CreateLayout() => ShopUtility.OpenContainingLayout(ContainingLayoutId);

    /// <summary>
    /// Runs before LayoutLoaded and before the first shop. An override that leaves out the base
    /// call gets no working toggles or close button.
    /// </summary>
    protected virtual void SetupUI()
    {
        closeButton = ContainingLayout!.GetComponentByName<ButtonUI>(CloseButtonName);
        closeButton?.Clicked += Close;
        SetUpToggles(ShopTogglesGroup1, ToggleGroup.Group1);
        SetUpToggles(ShopTogglesGroup2, ToggleGroup.Group2);
    }

    protected override void LoadContainerLayout()
    {
        ContainingLayout = CreateLayout();
        ContainingLayout.Loaded += OnLayoutLoaded;
    }

    protected override void SetButtonsVisibility(bool visible)
    {
        closeButton?.Visible = visible;
        foreach (var toggle in Toggles)
            toggle.Visible = visible;
    }

    protected override void UpdateToggles(string? label1, string? label2)
    {
        bool IsMeant(ShopToggle toggle) => toggle.MappingLabel == label1 || toggle.MappingLabel == label2;

        // A group without a fitting toggle keeps its earlier selection. After a call with
        // "Inventory" and an unknown label, only the group that contains "Inventory" changes. If
        // several toggles fit, the last one wins.
        selectedToggle1 = ShopTogglesGroup1.LastOrDefault(IsMeant) ?? selectedToggle1;
        selectedToggle2 = ShopTogglesGroup2.LastOrDefault(IsMeant) ?? selectedToggle2;
        // Goes over both groups, so the image of a toggle that lost its selection is switched off
        // in the same pass.
        foreach (var toggle in Toggles)
            toggle.SelectedImage?.SceneObject.SetActive(toggle == selectedToggle1 || toggle == selectedToggle2);
    }

    protected override void Release()
    {
        foreach (var toggle in Toggles)
            toggle.Dispose();
        // Without this, a layout that finishes loading later would still set up its buttons and
        // start a shop.
        ContainingLayout?.Loaded -= OnLayoutLoaded;
        ContainingLayout.OrNull()?.Close();
        base.Release();
    }

    private RectTransform? Find(string name) => ContainingLayout!.GetComponentByName<ContainerUI>(name)?.RectTransform;

    private void OnLayoutLoaded(UILoadable layout)
    {
        // The order matters: the toggles must be connected before InitializeShopController shows
        // the first shop and marks the selected ones.
        SetupUI();
        LayoutLoaded?.Invoke(layout);
        InitializeShopController();
    }

    private void SetUpToggles(ShopToggle[] toggles, ToggleGroup group)
    {
        foreach (var toggle in toggles)
        {
            // A button or image that the layout lacks is passed on as null, and the toggle then
            // works without it.
            toggle.Initialize(ContainingLayout!.GetComponentByName<ButtonUI>(toggle.ButtonName), ContainingLayout.GetComponentByName<UIBase>(toggle.SelectedImageName), group);
            toggle.Clicked += OnClickedShopToggle;
        }
    }

    private void OnClickedShopToggle(ShopToggle toggle)
    {
        // Takes the clicked toggle for its own group and the remembered one for the other. If
        // "Inventory" in Group1 is clicked while Group2 has no selection, the labels are
        // "Inventory" and "", and the empty one means the first column or row.
        var (first, second) = toggle.ToggleGroup == ToggleGroup.Group1 ? (toggle, selectedToggle2) : (selectedToggle1, toggle);
        ShowShop(first?.MappingLabel ?? "", second?.MappingLabel ?? "", toggle.UseTween);
    }
}
