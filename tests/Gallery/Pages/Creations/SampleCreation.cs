/*
 * Builds a creation entirely in code; SampleMovie starts from the same one and animates it. Create
 * lists the elements from back to front, At gives those with a place on the page their position
 * and scale, and a loop at the end derives ids and depth from the order of the list. The order is
 * therefore data: moving an entry changes both its layer and its id. A call makes new models, so a
 * caller may change what it gets, as SampleMovie does.
 */
using System.Numerics;
using Engine;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.Shops;

namespace Gallery.Pages;

/// <summary>A postcard with an element of every class, ten units wide and high.</summary>
internal static class SampleCreation
{
    private static readonly Color Coral = Color.FromBytes(0xE8, 0x65, 0x7A);
    private static readonly Color Paper = Color.FromBytes(0xFF, 0xFD, 0xF9);
    private static readonly Color Sun = Color.FromBytes(0xF7, 0xD7, 0x74);
    private static readonly Color Sky = Color.FromBytes(0x7F, 0xB7, 0xBE);

    public static UGCModel Create()
    {
        // The first two entries cover the full height between them: the gradient, 7 high around
        // 1.5, spans -2 to 5, and the tiled sheet, 3.5 high around -3.25, spans -5 to -1.5. The
        // thin quad at -1.5 lies on the sheet's upper edge. The last five entries skip At and keep
        // the x and y they were made with.
        List<UGCElementModel> backToFront =
        [
            At(0f, 1.5f, new Vector2(10f, 7f), new GradientQuadElementModel { GradientType = GradientType.Horizontal, Colors = [Sky, Paper], Static = true }),
            At(0f, -3.25f, 1f, new TiledSpriteElementModel { GraphicsKey = "page_gingham", Size = new Vector2(10f, 3.5f) }),
            At(0f, -1.5f, new Vector2(10f, 0.08f), new QuadElementModel { Colors = [Color.FromBytes(0x5C, 0x8D, 0x76)] }),
            At(0f, 1.5f, 0.4f, new EffectElementModel { AssetKey = "effect_stars", EffectIntensity = 2 }),
            At(-3.7f, 3.7f, 0.4f, new VectorSpriteElementModel { GraphicsKey = "sticker_sun" }),
            At(4.2f, -4.2f, 0.2f, new SpriteElementModel(UGCElementType.Sprite) { GraphicsKey = "sticker_sun", Colors = [Paper] }),
            At(1f, 3.6f, 1f, new ResizeableSpriteElementModel { GraphicsKey = "shape_card", Size = new Vector2(5f, 1.3f), Colors = [Sun] }),
            At(1f, 3.6f, 1f, new UGCTextModel
            {
                Text = "Summer!", Width = 600f, AlignmentIndex = 1, FontIndex = 1, MaterialIndex = 3, MaterialOutlineColorIndex = 1, Colors = [Coral, Paper],
            }),
            At(-2.7f, -1.2f, 1f, new PropAs2DElementModel(UGCElementType.PropAs2DElement, new PropModel { AssetName = "fountain" })),
            At(-2.9f, -3.3f, 1f, new Colorable2DPropElementModel(new PropModel { AssetName = "bench" }, new ZephraItemRelation(new ItemDescription()) { Colors = [Coral] })),
            At(0.5f, -3.6f, 2f, new AvatarElementModel(Girl(), "anna") { Emote = { Name = "wave" } }),
            At(3.4f, -1.2f, 0.8f, new AvatarItemElementModel("girl_top_hoodie_preview") { Colors = [Coral] }),
            At(2.6f, 1.5f, 0.8f, new UGCTextModel { Text = "Meet me at the <b>fountain</b>", Width = 480f, BackgroundIndex = 2 }),
            At(0.2f, -4.3f, 0.8f, new WidgetElementModel(UGCElementType.WidgetText) { Text = "Next page", Width = 340f, LinkedUgcId = "next" }),
            At(2.2f, -4.3f, 0.7f, new WidgetElementModel(UGCElementType.Widget) { LinkedUgcId = "next", LinkedSnapshot = "its picture" }),
            new WidgetElementModel(UGCElementType.WidgetClear),
            new MusicElementModel(UGCElementType.Music) { AssetKey = "song_picnic", Name = "Picnic" },
            new MoodElementModel(UGCElementType.Mood) { GraphicsKey = "default" },
            new EmoteElementModel(UGCElementType.Emote) { GraphicsKey = "wave" },
            new CarriableElementModel(UGCElementType.Carriable) { GraphicsKey = "icecream", AnimationType = CarriableAnimationType.Interact },
        ];
        // Index pairs an element with its place in the list. The first gets id 0 and z 0, the
        // avatar, eleventh in the list, id 10 and z -50, so later entries lie at lower z. This has
        // to run after At, which sets z to 0.
        foreach (var (index, element) in backToFront.Index())
            (element.Id, element.Position.Z) = (index, -index * 5f);
        return new UGCModel { Elements = backToFront, Bounds = new Bounds(Vector3.Zero, new Vector3(10f, 10f, 0f)) };
    }

    private static VyxAvatarModel Girl()
    {
        var girl = new VyxAvatarModel { Gender = "Girl" };
        // The cast gives the collection expression a type, which foreach needs. The id serves as
        // both item id and asset name.
        foreach (var (id, type, color) in ((string, string, Color)[])
            [("girl_hair_bob", "hair", Color.FromBytes(0x6B, 0x42, 0x26)), ("girl_top_hoodie", "top", Coral), ("girl_bottom_jeans", "bottom", Color.FromBytes(0x4F, 0x6D, 0x8F))])
        {
            girl.AddItem(new SimpleVyxAvatarItemModel { ItemId = id, Asset = id, Types = [type], Colors = [color] });
        }

        return girl;
    }

    /// <summary>
    /// Scales x and y alike; the overload with a vector does the work.
    /// </summary>
    private static UGCElementModel At(float x, float y, float scale, UGCElementModel element) => At(x, y, new Vector2(scale), element);

    /// <summary>
    /// Changes the element passed in and returns it, so that it can wrap a constructor inside the
    /// list. Depth stays 0 here until Create assigns it by order.
    /// </summary>
    private static UGCElementModel At(float x, float y, Vector2 scale, UGCElementModel element)
    {
        (element.Position, element.Scale) = (new Vector3(x, y, 0f), new Vector3(scale, 1f));
        return element;
    }
}
