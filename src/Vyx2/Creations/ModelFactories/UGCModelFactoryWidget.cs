/*
 * Turns a clicked shop item into the model of a widget, whose element type depends on the class of
 * the item, and adds the model to an editor with StickerLongSideSize as the length of its longer
 * side.
 */
using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class UGCModelFactoryWidget : UGCModelFactoryType
{
    public float StickerLongSideSize { get; set; } = 5f;

    public override Task<UGCElementModel?> CreateModel(object? model, CancellationToken token) => From<VYXItemRelation>(model, item => new WidgetElementModel(item switch
    {
        WidgetTextItemRelation => UGCElementType.WidgetText,
        WidgetClearItemRelation => UGCElementType.WidgetClear,
        _ => UGCElementType.Widget,
    }));

    public override Task<UGCElement?> AddItemToUGCEditor(UGCElementModel ugcElementModel, IUGCEditor editor, CancellationToken token) =>
        AddWithLongSide(ugcElementModel, editor, StickerLongSideSize);
}
