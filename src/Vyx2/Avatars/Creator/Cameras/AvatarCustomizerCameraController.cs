/*
 * Reads the wanted zoom in each frame and applies it directly to the preview camera, moving size
 * and position together. It acts only while PreviewCameraController is disabled, so the two do not
 * move the camera at once.
 */
using System.Numerics;

namespace Vyx2.Avatars;

/// <summary>Zooms between the whole avatar and the part that was shown last, with the mouse wheel or two fingers.</summary>
public sealed class AvatarCustomizerCameraController : ZephraBehaviour
{
    private const float ZoomPerNotch = 5f;
    private const float ZoomPerPixel = 0.08f;

    protected override void OnUpdate()
    {
        var amount = WantedZoom();
        if (amount != 0f && PreviewCameraController.Instance is { Enabled: false } glider)
            OnZoom(glider, amount);
    }

    private static float WantedZoom()
    {
        if (App.Input.Touches is not [var first, var second])
            return App.Events.IsOverUI() ? 0f : ZoomPerNotch * App.Input.Wheel.Y;

        // Subtracting each finger's delta gives its previous position. If the distance grows from
        // 100 to 110 pixels, the result is 0.8.
        var before = Vector2.Distance(first.Position - first.Delta, second.Position - second.Delta);
        return ZoomPerPixel * (Vector2.Distance(first.Position, second.Position) - before);
    }

    private static void OnZoom(PreviewCameraController glider, float amount)
    {
        if (glider.TargetCamera.OrNull() is not { } camera)
            return;
        // At the whole-avatar view both ends of the path coincide, so zooming in first needs a
        // part to head for.
        if (amount > 0f && Maths.Same(glider.Destination, glider.NormalCameraPosition))
            glider.SetToClosestDestination();

        var (nearest, farthest) = (glider.DestinationOrthographicSize, AvatarCustomizerCameraConfig.Instance.BodyOrthograpicSize);
        // A part of 0 is the closest view and 1 the whole avatar. With sizes from 0.4 to 1.03, a
        // new size of 0.715 gives 0.5, which puts the camera halfway along its path.
        var part = Maths.InverseLerp(nearest, farthest, camera.OrthographicSize - App.Clock.DeltaTime * amount);
        camera.OrthographicSize = Maths.Lerp(nearest, farthest, part);
        camera.Transform.Position = Vector3.Lerp(glider.Destination, glider.NormalCameraPosition, part);
    }
}
