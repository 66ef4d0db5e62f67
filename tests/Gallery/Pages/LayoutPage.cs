/*
 * Builds one page that tries out images, masks, layout groups and cut-outs side by side. The
 * constructor makes a camera, a canvas and a column that fills it; the Add methods then append to
 * that column, so their order in Show is the order down the page. AddRow puts a caption and a row
 * of fixed preferred height into the column, and AddImage fills the rows. The layout groups place
 * most things, and only a few children are sized or stretched by hand.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;

namespace Gallery.Pages;

/// <summary>Ways of drawing an image, masks and a shield with holes, all placed by groups.</summary>
internal sealed class LayoutPage
{
    private static readonly Color Ink = Color.FromBytes(52, 44, 84);
    private static readonly Color Paper = Color.FromBytes(255, 248, 236);
    private static readonly Color Coral = Color.FromBytes(240, 110, 96);
    private static readonly Color Mint = Color.FromBytes(92, 196, 170);

    /// <summary>
    /// The outer corners end at 2 + 14 = 16 and the inner ones at 8 + 8 = 16, so a border of 18
    /// holds them whole when the picture is sliced. The dot spans 23 to 41, inside the centre part:
    /// it stretches with the centre and goes when the centre is left out.
    /// </summary>
    private readonly Sprite card = Shapes.Draw(
        "<rect x='2' y='2' width='60' height='60' rx='14' fill='#5CC4AA'/><rect x='8' y='8' width='48' height='48' rx='8' fill='#FFF8EC'/><circle cx='32' cy='32' r='9' fill='#F06E60'/>",
        border: 18f);

    /// <summary>
    /// White, so that the colour of the image alone decides how it looks.
    /// </summary>
    private readonly Sprite disc = Shapes.Draw("<circle cx='32' cy='32' r='30' fill='#fff'/>");
    private readonly ColumnGroup page;

    private LayoutPage()
    {
        var camera = ScreenCanvas.AddCamera();
        camera.Clear = CameraClear.Color;
        camera.Background = Paper;
        page = Group<ColumnGroup>("page", ScreenCanvas.Add(camera).Transform, spacing: 14f);
        page.RectTransform.Stretch(30f, 30f, 30f, 30f);
        // Rows keep their preferred height instead of sharing out what is left of the screen.
        page.ExpandsHeight = false;
    }

    public static void Show()
    {
        var page = new LayoutPage();
        page.AddKinds();
        page.AddFillings();
        page.AddMasks();
        page.AddShares();
        page.AddShield();
    }

    private static T Group<T>(string name, Transform parent, float spacing)
        where T : LineGroup, new()
    {
        var group = new SceneObject(name, parent, rect: true).AddComponent<T>();
        group.Spacing = spacing;
        return group;
    }

    /// <summary>
    /// A null sprite gives a plain area of the colour. The height counts only together with a
    /// positive width; without one, the size is left to the group or to the caller.
    /// </summary>
    private static Image AddImage(Transform parent, Sprite? sprite, Color color, float width = -1f, float height = -1f)
    {
        var image = new SceneObject("image", parent, rect: true).AddComponent<Image>();
        (image.Sprite, image.Color) = (sprite, color);
        if (width > 0f)
            image.RectTransform.SizeDelta = new Vector2(width, height);
        return image;
    }

    /// <summary>
    /// Caption and row are separate children of the column, so the column's spacing also falls
    /// between the two.
    /// </summary>
    private RowGroup AddRow(string title, float height)
    {
        var caption = new SceneObject("title", page.Transform, rect: true).AddComponent<TextGraphic>();
        caption.Text = title;
        caption.Size = 28f;
        caption.Color = Ink;
        var row = Group<RowGroup>(title, page.Transform, spacing: 16f);
        // Sets the height the column gives the row, whatever the pictures in it would ask for.
        row.SceneObject.AddComponent<LayoutElement>().PreferredHeight = height;
        return row;
    }

    private void AddKinds()
    {
        var row = AddRow("Simple, in proportion, sliced, tiled, without centre", 110f);
        AddImage(row.Transform, card, Color.White);
        AddImage(row.Transform, card, Color.White).PreservesAspect = true;
        AddImage(row.Transform, card, Color.White).Type = ImageType.Sliced;
        AddImage(row.Transform, card, Color.White).Type = ImageType.Tiled;
        var frame = AddImage(row.Transform, card, Color.White);
        (frame.Type, frame.FillsCenter) = (ImageType.Sliced, false);
        // Applies to all five images, so that they differ only in how they are drawn.
        foreach (var image in row.SceneObject.GetAllInChildren<Image>())
            image.PixelsPerUnitMultiplier = 2f;
    }

    private void AddFillings()
    {
        var row = AddRow("Seven tenths across, up, and round a quarter, a half and a whole turn", 80f);
        // Goes through the enum, so a new fill method gets its image without a change here; the
        // caption is fixed text and would need one.
        foreach (var method in Enum.GetValues<FillMethod>())
        {
            var image = AddImage(row.Transform, disc, Coral);
            image.Type = ImageType.Filled;
            image.FillMethod = method;
            image.FillAmount = 0.7f;
            image.PreservesAspect = true;
        }
    }

    private void AddMasks()
    {
        var row = AddRow("Masks: a disc, a rectangle, a filling, and a group at half strength", 110f);
        var shape = AddImage(row.Transform, disc, Color.White);
        shape.PreservesAspect = true;
        // The disc only lends its shape: it is not drawn itself, but cuts the card added below it
        // as a child.
        shape.SceneObject.AddComponent<Mask>().ShowsImage = false;
        AddImage(shape.Transform, card, Color.White, 120f, 120f);

        var window = AddImage(row.Transform, null, Mint);
        window.SceneObject.AddComponent<RectMask>();
        // At 150 the disc is larger than the row's 110 and is also pushed off centre, so there is
        // something for the rectangle to cut.
        AddImage(window.Transform, disc, Coral, 150f, 150f).RectTransform.AnchoredPosition = new Vector2(-40f, 30f);

        // The mask is itself a partly filled image. The bar inside stretches over the full width,
        // so the six tenths that show come from the mask and not from the bar's size.
        var filling = AddImage(row.Transform, null, Color.White);
        filling.Type = ImageType.Filled;
        filling.FillMethod = FillMethod.Horizontal;
        filling.FillAmount = 0.6f;
        filling.SceneObject.AddComponent<Mask>().ShowsImage = false;
        var bar = AddImage(filling.Transform, card, Color.White);
        (bar.Type, bar.PixelsPerUnitMultiplier) = (ImageType.Sliced, 2f);
        bar.RectTransform.Stretch();

        // The negative spacing makes the discs overlap by 30, which shows how the group's alpha
        // acts where one lies over the other.
        var group = Group<RowGroup>("faint", row.Transform, spacing: -30f);
        group.SceneObject.AddComponent<CanvasGroup>().Alpha = 0.5f;
        AddImage(group.Transform, disc, Coral).PreservesAspect = true;
        AddImage(group.Transform, disc, Mint).PreservesAspect = true;
    }

    private void AddShares()
    {
        var row = AddRow("One share, two shares, as wide as its text", 60f);
        // Keeps the row from widening all its children, so that the flexible widths decide. If 900
        // units are left over, the first area gets 300 and the second 600.
        row.ExpandsWidth = false;
        AddImage(row.Transform, null, Mint).SceneObject.AddComponent<LayoutElement>().FlexibleWidth = 1f;
        AddImage(row.Transform, null, Coral).SceneObject.AddComponent<LayoutElement>().FlexibleWidth = 2f;
        var label = Group<RowGroup>("label", row.Transform, spacing: 0f);
        label.ExpandsWidth = false;
        label.Padding = new Padding(20, 20, 8, 8);
        // Sits on the same object as the group, so the dark ground grows with the measured text
        // and its padding.
        label.SceneObject.AddComponent<Image>().Color = Ink;
        var text = new SceneObject("text", label.Transform, rect: true).AddComponent<TextGraphic>();
        text.Text = "Measured";
        text.Size = 30f;
        text.Color = Paper;
        text.Alignment = TextAlignment.MiddleCenter;
    }

    private void AddShield()
    {
        var row = AddRow("A shield with a hole for every second card", 130f);
        // ToList creates the cards at once. Select alone is lazy, and the cards would then come
        // after the shield in the row, not beneath it.
        var cards = Enumerable.Range(0, 5).Select(_ => AddImage(row.Transform, card, Color.White)).ToList();
        var shield = AddImage(row.Transform, null, Ink.WithAlpha(0.7f));
        // The shield is a child of the row too; without this the row would give it a slot like a
        // sixth card.
        shield.SceneObject.AddComponent<LayoutElement>().IgnoresLayout = true;
        // Negative insets let it reach 10 units beyond the row on each side.
        shield.RectTransform.Stretch(-10f, -10f, -10f, -10f);
        // Cards 0, 2 and 4 get a hole that takes its place from the card, so it fits wherever the
        // layout puts the card.
        for (var i = 0; i < cards.Count; i += 2)
            new SceneObject("hole", shield.Transform).AddComponent<CutOut>().Target = cards[i].RectTransform;
    }
}
