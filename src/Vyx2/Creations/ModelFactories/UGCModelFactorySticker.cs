/*
 * Makes a sprite from a sticker item, keeps the item as its model and fits its longer side to the
 * set size.
 */
using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class UGCModelFactorySticker : UGCModelFactoryType
{
    public float StickerLongSideSize { get; set; } = 5f;

    public override Task<UGCElementModel?> CreateModel(object? model, CancellationToken token) => From<VYXItemRelation>(model, item =>
    {
        // Only an ArtbookVectorItemRelation with Vector set becomes a vector sprite.
        var sticker = item is ArtbookVectorItemRelation { Vector: true } ? new VectorSpriteElementModel() : new SpriteElementModel(UGCElementType.Sprite);
        sticker.GraphicsKey = item.Asset;
        sticker.Model = item;
        return sticker;
    });

    /// <summary>
    /// Equal sides are fitted by height.
    /// </summary>
    public override Task<UGCElement?> AddItemToUGCEditor(UGCElementModel ugcElementModel, IUGCEditor editor, CancellationToken token) =>
        AddWithLongSide(ugcElementModel, editor, StickerLongSideSize);
}
