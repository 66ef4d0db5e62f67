/*
 * Creates images and texts in the game's look for the list pages, so that rows, cells and bubbles
 * need only place them. Both methods add a new object under the parent and return its component
 * for further changes.
 */
using Engine;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;

namespace Gallery.Pages;

/// <summary>The game's panels, pictures and letters for pages that code puts together.</summary>
internal static class Ink
{
    public static readonly Color Sky = Color.FromBytes(127, 183, 190);

    private static readonly Color Outline = Color.FromBytes(74, 48, 64);

    public static Image AddImage(Transform parent, string sprite, string name = "image")
    {
        var image = new SceneObject(name, parent, rect: true).AddComponent<Image>();
        image.Sprite = App.Resources.Load<Sprite>(sprite);
        // Panels with a border are sliced, so their corners keep their shape at any size; icons
        // without one are drawn whole. The sprite must have loaded by here.
        image.Type = image.Sprite.HasBorder ? ImageType.Sliced : ImageType.Simple;
        image.PreservesAspect = true;
        return image;
    }

    /// <summary>Fills its parent until it is placed.</summary>
    public static TextGraphic AddText(Transform parent, string words, float size, TextAlignment alignment)
    {
        var text = new SceneObject("text", parent, rect: true).AddComponent<TextGraphic>();
        text.Text = words;
        text.Size = size;
        text.Alignment = alignment;
        text.Color = Outline;
        // Lets clicks pass through to what lies beneath, such as the button under the count in
        // FriendRow.
        text.TakesHits = false;
        text.RectTransform.Stretch();
        return text;
    }
}
