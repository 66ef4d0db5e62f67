/*
 * Keeps the colours of a flat prop. They start as a copy of the item's list, so SetColors leaves
 * the item alone; an empty list counts as no colours.
 */
using Vyx2.Rooms;
using Zephra.Shops;

namespace Vyx2.Creations;

public sealed class Colorable2DPropElementModel(PropModel? propModel, IContentWithColors item)
    : PropAs2DElementModel(UGCElementType.ColorablePropAs2D, propModel), IColorableElementModel
{
    private IReadOnlyList<Color>? colors = item.Colors.ToList();

    public bool HasColors() => colors is { Count: > 0 };

    public IReadOnlyList<Color>? GetColors() => colors;

    public void SetColors(IReadOnlyList<Color>? colors) => this.colors = colors;
}
