/*
 * Writes the mask setting and layer colours into a picture's material, with PlayerColors.Complete
 * filling the layers that were not given.
 */
using Engine.Drawing;

namespace Vyx2.Shops;

internal static class ColourableMaterialExtensions
{
    private static readonly string[] Layers = ["_Color1", "_Color2", "_Color3", "_Color4", "_Color5"];

    public static void SetLayers(this Material material, IReadOnlyList<Color>? colors, bool useMask)
    {
        material.SetFloat("_UseMaskUI", useMask ? 2f : 0f);
        // Zip stops at the shorter sequence, so a sixth colour is ignored.
        foreach (var (layer, color) in Layers.Zip(PlayerColors.Complete(colors)))
            material.SetColor(layer, color);
    }
}
