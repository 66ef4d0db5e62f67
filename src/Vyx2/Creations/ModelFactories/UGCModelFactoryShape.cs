/*
 * Makes a resizeable, coloured sprite from an item and fits its longer side to Size.
 */
using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class UGCModelFactoryShape : UGCModelFactoryType
{
    public float Size { get; set; } = 5f;

    public override Task<UGCElementModel?> CreateModel(object? model, CancellationToken token) =>
        From<VYXItemRelation>(model, item => new ResizeableSpriteElementModel { GraphicsKey = item.Asset, Colors = item.Colors });

    /// <summary>
    /// At size 5, a 4 by 2 shape is fitted by width.
    /// </summary>
    public override Task<UGCElement?> AddItemToUGCEditor(UGCElementModel ugcElementModel, IUGCEditor editor, CancellationToken token) =>
        AddWithLongSide(ugcElementModel, editor, Size);
}
