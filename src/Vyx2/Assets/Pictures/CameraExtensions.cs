using Engine.Drawing;

namespace Vyx2.Assets;

public static class CameraExtensions
{
    /// <summary>The room around an avatar, as a part of its size.</summary>
    private const float Margin = 1.05f;

    /// <summary>Takes a picture of an avatar from head to foot. The camera stays where it was moved for that.</summary>
    /// <param name="camera">Looks along z; its distance stays.</param>
    /// <param name="renderer">Any component beside what draws the avatar.</param>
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
