/*
 * Looks up the named parts once the shop's layout has loaded, and drops names without a match.
 * Afterwards each popup event switches them: AllPopupsClosed shows the parts, any other type hides
 * them. Before the layout has loaded the list is empty and events change nothing.
 */
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Hides the named parts of the screen around a shop while a popup covers the shop.</summary>
public sealed class HideShopUIComponentsWhenPopupIsOpen : ZephraBehaviour
{
    private SceneObject[] sceneObjectsToHide = [];

    public string[] NamesOfUIComponents { get; set; } = [];

    protected override void OnAwake()
    {
        this.Get<ShopWithLoadableLayoutController>()?.LayoutLoaded += Collect;
        this.Listen<ShopPopupEvent>(HandleShopPopupEvent);
    }

    private void Collect(UILoadable layout) =>
        sceneObjectsToHide = [.. NamesOfUIComponents.Select(name => layout.GetComponentByName<UIBase>(name)?.SceneObject).OfType<SceneObject>()];

    private void HandleShopPopupEvent(ShopPopupEvent e)
    {
        foreach (var part in sceneObjectsToHide)
            part.OrNull()?.SetActive(e.Type == ShopPopupEvent.EventType.AllPopupsClosed);
    }
}
