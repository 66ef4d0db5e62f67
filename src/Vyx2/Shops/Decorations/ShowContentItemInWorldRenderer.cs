using Engine.Drawing;

namespace Vyx2.Shops;

/// <summary>Shows an item of the diamond shop on its stand.</summary>
public sealed class ShowContentItemInWorldRenderer : Component
{
    [Authored]
    private SnapshotController3D SnapshotController { get; set; } = null!;

    public void ShowImage(Texture texture, IReadOnlyList<Color>? colors) => SnapshotController.UpdateSnapshotImages(texture, colors);
}
