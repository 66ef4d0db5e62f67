/*
 * SetModel fills the cell from the category's configuration, and Select and Deselect switch its
 * highlight. The parts marked as nullable may be absent, and the cell then works without them.
 */
using Engine.UI;
using Zephra.Assets;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A tab of the shop browser. A click reports its index among the tabs.</summary>
public sealed class ShopCategoryItemRenderer : ZephraItemRenderer, IObjectItemRenderer, ISelectable
{
    [Authored]
    private Button Button { get; set; } = null!;

    [Authored]
    private TemplateLocalize? Title { get; set; }

    [Authored]
    private ZephraImage? Icon { get; set; }

    [Authored]
    private SceneObject? SelectedImage { get; set; }

    public void SetModel(object model)
    {
        if (model is not ShopCategoryModel { Category: var entry })
            return;

        var iconKey = entry.IconKey();
        Title?.Key = entry.Text;
        Icon?.SceneObject.SetActive(iconKey.Length > 0);
        // An empty key means that the tab has no icon, so nothing is loaded.
        if (iconKey.Length > 0)
            Icon?.Load(iconKey);
    }

    public void Select() => SelectedImage?.SetActive(true);

    public void Deselect() => SelectedImage?.SetActive(false);

    /// <summary>
    /// The index is read at the click, not at creation. The cells must stand in the order of the
    /// tabs, because ChangeCategory looks the tab up by this number.
    /// </summary>
    protected override void OnCreated() => Button.Clicked.Add(() => OnClicked(new ItemRendererEventArgs($"{Transform.SiblingIndex}", "")));
}
