/*
 * Draws one cell of the grid on ListsPage: an icon above a number that stands as the price.
 * SetupComponents builds the parts once, and RenderModel fills them from the model, which must be
 * a boxed int.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using Zephra.UI;

namespace Gallery.Pages;

/// <summary>A thing with its price.</summary>
internal sealed class ShopCell : ItemListRendererBase
{
    private static readonly string[] Icons = ["icon_bag", "icon_camera", "icon_gift", "icon_wardrobe", "icon_music", "icon_home", "icon_map"];

    private Image picture = null!;
    private TextGraphic price = null!;

    public override string GetResourceId() => "";

    public override void RenderModel()
    {
        var number = (int)Model!;
        // Seven icons repeat by remainder: 8 gives icon 1, the camera.
        picture.Sprite = App.Resources.Load<Sprite>("art/icons/" + Icons[number % Icons.Length]);
        price.Text = number.ToString();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Id = nameof(ShopCell);
        // The cell's own size; the parts inside are placed by shares of it.
        RectTransform.SizeDelta = new Vector2(160f, 200f);
    }

    protected override void SetupComponents()
    {
        Ink.AddImage(Transform, "art/panels/panel_quiet").RectTransform.Stretch();
        picture = Ink.AddImage(Transform, "art/icons/icon_bag");
        // With SizeDelta at zero the anchors alone set the frame: in a cell of 160 by 200 it is
        // 112 wide and 124 high.
        picture.RectTransform.AnchorMin = new Vector2(0.15f, 0.3f);
        picture.RectTransform.AnchorMax = new Vector2(0.85f, 0.92f);
        picture.RectTransform.SizeDelta = Vector2.Zero;
        price = Ink.AddText(Transform, "", 28f, TextAlignment.MiddleCenter);
        // AddText has stretched the text over the cell, so lowering the upper anchor leaves it the
        // bottom 30 percent, below the picture.
        price.RectTransform.AnchorMax = new Vector2(1f, 0.3f);
    }
}
