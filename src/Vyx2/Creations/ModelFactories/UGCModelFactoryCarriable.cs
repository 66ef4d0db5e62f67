/*
 * Makes a carriable element that refers to its graphics by the item's asset key.
 */
using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class UGCModelFactoryCarriable : UGCModelFactoryType
{
    public override Task<UGCElementModel?> CreateModel(object? model, CancellationToken token) =>
        From<VYXItemRelation>(model, item => new CarriableElementModel(UGCElementType.Carriable) { GraphicsKey = item.Asset });

    /// <summary>
    /// A cancelled token throws here only once the element has been added.
    /// </summary>
    public override Task<UGCElement?> AddItemToUGCEditor(UGCElementModel ugcElementModel, IUGCEditor editor, CancellationToken token) =>
        AddUnlessCancelled(ugcElementModel, editor, token);
}
