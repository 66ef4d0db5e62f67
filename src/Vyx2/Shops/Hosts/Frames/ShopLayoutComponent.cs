/*
 * Gives ShopLayoutController the containers, toggles and moving parts of a template. It decides
 * nothing about shops itself; the controller subscribes to the toggles and uses
 * SetTogglesVisibility to clear the screen around a shop.
 */
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The screen around hosted shops, with the containers for them and the toggles that choose a shop.</summary>
public class ShopLayoutComponent : View
{
    public RectTransform ShopContainer { get; set; } = null!;

    public RectTransform? JokerPanelContainer { get; set; }

    public RectTransform? PopupContainer { get; set; }

    public TweeningObject[] ExtraTweeningObjects { get; set; } = [];

    public ShopToggleComponent[] ShopTogglesGroup1 { get; set; } = [];

    public ShopToggleComponent[] ShopTogglesGroup2 { get; set; } = [];

    [Authored]
    private Button? CloseButton { get; set; }

    public void SetTogglesVisibility(bool visible)
    {
        foreach (var toggle in ShopTogglesGroup1.Concat(ShopTogglesGroup2))
            toggle.SceneObject.SetActive(visible);
        CloseButton?.SceneObject.SetActive(visible);
    }

    /// <summary>
    /// Closing this view also closes the controller, which listens to its Destroyed event.
    /// </summary>
    protected override void OnCreated() => CloseButton?.Clicked.Add(Close);
}
