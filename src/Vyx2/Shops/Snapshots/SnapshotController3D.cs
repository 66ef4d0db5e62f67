/*
 * Gives the mesh a new colourable material for each picture and owns that material: the previous
 * one is destroyed before it is replaced, and the last one in Release. Colour changes go to the
 * current material and do nothing before the first picture.
 */
using Engine.Drawing;
using Vyx2.Assets;

namespace Vyx2.Shops;

/// <summary>Shows the picture of an item, in its colours, on a mesh in the world.</summary>
public sealed class SnapshotController3D : ZephraBehaviour
{
    private Material? itemMaterial;

    [Authored]
    private MeshRenderer ItemRenderer { get; set; } = null!;

    public void UpdateSnapshotImages(Texture texture, IReadOnlyList<Color>? colors)
    {
        itemMaterial?.Destroy();
        ItemRenderer.Material = itemMaterial = TextureUtilities.GetColourableMaterial3D(texture);
        itemMaterial.SetTexture(Shaders.MainTexture, texture);
        UpdateSnapshotColors(colors, useMask: false);
    }

    public void UpdateSnapshotColors(IReadOnlyList<Color>? colors, bool useMask) => itemMaterial?.SetLayers(colors, useMask);

    protected override void Release()
    {
        itemMaterial?.Destroy();
        base.Release();
    }
}
