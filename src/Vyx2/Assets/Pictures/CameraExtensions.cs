using Engine.Drawing;

namespace Vyx2.Assets;

public static class CameraExtensions
{
    /// <summary>Height of the picture relative to the avatar, which leaves a small margin.</summary>
    private const float Margin = 1.05f;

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
}
