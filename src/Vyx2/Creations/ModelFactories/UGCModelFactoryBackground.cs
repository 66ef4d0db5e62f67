/*
 * Turns a background item into the element that its type calls for, and adds it as the editor's
 * background, not as an ordinary element.
 */
using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class UGCModelFactoryBackground : UGCModelFactoryType
{
    public override Task<UGCElementModel?> CreateModel(object? model, CancellationToken token) => From<BackgroundItemRelation>(model, item =>
    {
        // The order of the cases matters: an asset that is both tiled and vector becomes a tiled
        // sprite. An unknown type gives null, which skips the colouring.
        ColorableUGCElementModel? background = item.Type switch
        {
            "Gradient" => new GradientQuadElementModel { GradientType = item.GradientType },
            "Asset" when item.Tiled => new TiledSpriteElementModel { GraphicsKey = item.Asset },
            "Asset" when item.Vector => new VectorSpriteElementModel { GraphicsKey = item.Asset },
            "Asset" => new SpriteElementModel(UGCElementType.Sprite) { GraphicsKey = item.Asset },
            "Quad" => new QuadElementModel(),
            _ => null,
        };
        background?.SetColors(item.Colors);
        return background;
    });

    public override Task<UGCElement?> AddItemToUGCEditor(UGCElementModel ugcElementModel, IUGCEditor editor, CancellationToken token) =>
        editor.AddBackground(ugcElementModel);
}
