/*
 * Takes over the prop's loader and tints its loaded asset, which keeps its own look if the list of
 * colours is null or empty.
 */
using Vyx2.Avatars;
using Vyx2.Rooms;

namespace Vyx2.Creations;

public sealed class ColorablePropAs2DElement : PropAs2DElement
{
    public void Load(PropLoader loader, IReadOnlyList<Color>? colors)
    {
        Loader = loader;
        if (colors is { Count: > 0 })
            loader.AssetLoaded?.Get<IColorableRenderer>()?.SetColors(colors);
    }
}
