/*
 * Passes clicks on its button to ShopLayoutController and shows one of two backgrounds. A click
 * does not select the toggle by itself; the controller calls SetSelected on the whole group after
 * it has switched the shop.
 */
using Engine.UI;

namespace Vyx2.Shops;

public sealed class ShopToggleComponent : Component, IShopToggle
{
    public event Action? Clicked;

    /// <summary>The label of the toggle's column or row in the table of shops.</summary>
    public string ShopConfigMapLabel { get; set; } = "";

    public bool UseTween { get; set; }

    [Authored]
    private Button Button { get; set; } = null!;

    [Authored]
    private SceneObject SelectedBackground { get; set; } = null!;

    [Authored]
    private SceneObject UnselectedBackground { get; set; } = null!;

    public void SetSelected(bool selected)
    {
        SelectedBackground.SetActive(selected);
        UnselectedBackground.SetActive(!selected);
    }

    protected override void OnCreated() => Button.Clicked.Add(() => Clicked?.Invoke());
}
