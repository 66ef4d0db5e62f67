/*
 * Draws one row of the long list on ListsPage, where the model is a plain number. SetupComponents
 * builds the picture, the caption and the button once, and RenderModel fills them from the number.
 * Click raises the count for that number and renders again. The list finds this class by its name,
 * which OnAwake also sets as Id.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using Zephra.UI;

namespace Gallery.Pages;

/// <summary>A row with a picture, a name and a button that counts its clicks.</summary>
internal sealed class FriendRow : ItemListRendererClickable
{
    private static readonly string[] Names = ["Ada", "Bo", "Chidi", "Dilan", "Emre", "Freja", "Gus", "Hana"];
    private static readonly string[] Icons = ["icon_star", "icon_heart", "icon_gift", "icon_music", "icon_camera"];
    /// <summary>
    /// Counts belong to the number and not to the row object, so they stay right when a row is
    /// given another model. Being static, they also outlive the page.
    /// </summary>
    private static readonly Dictionary<int, int> Clicks = [];

    private Image picture = null!;
    private TextGraphic caption = null!;
    private TextGraphic count = null!;

    public override string GetResourceId() => "";

    public override void RenderModel()
    {
        // The model must be a boxed int; another type or null makes the cast throw.
        var number = (int)Model!;
        // The remainders wrap around lists of different length: 9 gives icon 4, the camera, and
        // name 1, "Bo 9".
        picture.Sprite = App.Resources.Load<Sprite>("art/icons/" + Icons[number % Icons.Length]);
        caption.Text = $"{Names[number % Names.Length]} {number}";
        count.Text = Clicks.TryGetValue(number, out var clicks) ? clicks.ToString() : "Hug";
    }

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => new(panel.Width, 112f);

    protected override void OnAwake()
    {
        base.OnAwake();
        Id = nameof(FriendRow);
    }

    protected override void SetupComponents()
    {
        Ink.AddImage(Transform, "art/panels/panel_quiet").RectTransform.Stretch();
        picture = Ink.AddImage(Transform, "art/icons/icon_star");
        Place(picture.RectTransform, new Vector2(0f, 0.5f), new Vector2(60f, 0f), new Vector2(72f));
        caption = Ink.AddText(Transform, "", 32f, TextAlignment.MiddleLeft);
        // Leaves room on both sides: the picture, 72 wide around 60, ends at 96, and the button,
        // 140 wide around -92, begins 162 from the right edge.
        caption.RectTransform.Stretch(112f, 0f, 170f, 0f);
        var face = Ink.AddImage(Transform, "art/panels/button_yes");
        Place(face.RectTransform, new Vector2(1f, 0.5f), new Vector2(-92f, 0f), new Vector2(140f, 76f));
        count = Ink.AddText(face.Transform, "", 30f, TextAlignment.MiddleCenter);
        // Set before the base class does its own setup, so that it finds the button there.
        Button = face.SceneObject.AddComponent<Button>();
        base.SetupComponents();
    }

    protected override void Click()
    {
        base.Click();
        var number = (int)Model!;
        // A number without an entry counts as 0, so the first click stores 1 and "Hug" gives way
        // to the count.
        Clicks[number] = Clicks.GetValueOrDefault(number) + 1;
        RefreshRenderer();
    }

    /// <summary>
    /// Both anchors meet in one point, which makes SizeDelta the size itself and not a difference
    /// from the parent.
    /// </summary>
    private static void Place(RectTransform rect, Vector2 anchor, Vector2 position, Vector2 size)
    {
        rect.AnchorMin = rect.AnchorMax = anchor;
        (rect.AnchoredPosition, rect.SizeDelta) = (position, size);
    }
}
