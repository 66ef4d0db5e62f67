using Engine.Drawing;
using Zephra.Core;

namespace Vyx2.Assets;

public static class CameraExtensions
{
    /// <summary>Height of the picture relative to the avatar, which leaves a small margin.</summary>
    private const float Margin = 1.05f;

    private const int SketchSize = 128;

    /// <summary>Hair and clothes below this share of a picture of the face may hang out of its round frame.</summary>
    private const float Cheeks = 0.34f;

    /// <summary>Takes a picture of an avatar from head to foot. This moves the camera, and it is not moved back.</summary>
    /// <param name="camera">Must look along the z axis; its distance does not change.</param>
    /// <param name="renderer">Any component on the object that draws the avatar.</param>
    public static Texture GetSkeletalAvatarFullBodySnapshot(this Camera camera, Component renderer)
    {
        var box = renderer.Get<Renderer>()!.Bounds;
        camera.Transform.Position = box.Center with { Z = camera.Transform.Position.Z };
        camera.OrthographicSize = box.Extents.Y * Margin;
        camera.Aspect = box.Extents.X / box.Extents.Y;

        var (width, height) = (GameConfig.Instance.AvatarConfiguration ?? new AvatarConfiguration()).GetFullBodySnapshotResolution();
        if (camera.Aspect > 1f)
            height = (int)MathF.Round(height / camera.Aspect);
        else
            width = (int)MathF.Round(width * camera.Aspect);
        return camera.TakePicture(Math.Max(1, width), Math.Max(1, height));
    }
    /// <summary>Takes a picture of an avatar's face for a round frame, from as near as its hair and its hat allow.</summary>
    /// <param name="camera">An orthographic camera that has room for the largest hat, and the avatar's neck at the middle of its lower edge.</param>
    /// <param name="size">In pixels.</param>
    public static Texture GetSkeletalAvatarFaceSnapshot(this Camera camera, PixelSize size)
    {
        var (position, widest) = (camera.Transform.Position, camera.OrthographicSize);
        var sketch = camera.TakePicture(SketchSize, SketchSize);
        try
        {
            camera.OrthographicSize = widest * ShareOfHead(sketch);
            camera.Transform.Position = position - camera.Transform.Up * (widest - camera.OrthographicSize);
            return camera.TakePicture(size.Width, size.Height);
        }
        finally
        {
            sketch.Destroy();
            (camera.Transform.Position, camera.OrthographicSize) = (position, widest);
        }
    }

    /// <summary>The size of the circle that touches the middle of the lower edge and holds the whole head, as a share of the picture.</summary>
    private static float ShareOfHead(Texture sketch)
    {
        var pixels = sketch.GetPixels();
        var largest = 0f;
        for (var y = (int)(Cheeks * SketchSize); y < SketchSize; y++)
        {
            for (var x = 0; x < SketchSize; x++)
            {
                if (pixels[y * SketchSize + x].A > 0f)
                    largest = MathF.Max(largest, DiameterThrough(x + 0.5f - SketchSize / 2f, y + 1f));
            }
        }

        return largest == 0f ? 1f : MathF.Min(largest * Margin / SketchSize, 1f);

        static float DiameterThrough(float x, float y) => (x * x + y * y) / y;
    }
}
