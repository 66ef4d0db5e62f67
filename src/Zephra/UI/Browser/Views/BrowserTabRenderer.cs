/*
 * Holds what category and subcategory tabs share. A subclass unpacks its model in SetModel and
 * hands the id, title key and icon to Show. The click handler reads the id only when the click
 * comes, so a renderer that is given another model reports the new id.
 */
using Engine.UI;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>A tab of a browser. Its template may omit any of the parts.</summary>
public abstract class BrowserTabRenderer : ZephraItemRenderer, IObjectItemRenderer, ISelectable
{
    private string id = "";

    [Authored]
    private Button? Button { get; set; }

    [Authored]
    private TemplateLocalize? Title { get; set; }

    [Authored]
    private ZephraImage? Icon { get; set; }

    /// <summary>Visible only while the tab is selected.</summary>
    [Authored]
    private ZephraImage? SelectedImage { get; set; }

    public abstract void SetModel(object model);

    public void Select() => SelectedImage.OrNull()?.SceneObject.SetActive(true);

    public void Deselect() => SelectedImage.OrNull()?.SceneObject.SetActive(false);

    protected void Show(string newId, string titleKey, SpriteReference? icon)
    {
        id = newId;
        if (Title.IsAlive())
            Title.Key = titleKey;
        if (Icon.IsAlive())
        {
            // Hiding the image for a null icon keeps a reused tab from showing the one before.
            Icon.SceneObject.SetActive(icon is not null);
            Icon.Load(icon?.RuntimeKey);
        }
    }

    protected override void OnCreated() => Button.OrNull()?.Clicked.Add(() => OnClicked(new ItemRendererEventArgs(id, "")));
}
