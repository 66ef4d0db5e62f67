using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>Shows the page in place of the studio's camera while a movie plays, and never lets it flash.</summary>
public sealed class CalmPage : Component
{
    /// <summary>Between the desk's upper layer and the elements.</summary>
    private const float DistanceFromCameraPlane = 0.07f;

    /// <summary>The shortest time in seconds between two pictures of different size. A new one does not know what the former has shown.</summary>
    private const double LeastPeriod = 1;

    private Camera camera = null!;
    private RenderTexture? picture;
    private double createdAt;

    /// <summary>The studio's camera.</summary>
    public Camera Eye { get; set; } = null!;

    protected override void OnCreated() => camera = this.Get<Camera>()!;

    protected override void OnEnabled()
    {
        Eye.Mask &= ~camera.Mask;
        Follow();
    }

    protected override void OnLateFrame() => Follow();

    protected override void OnDisabled()
    {
        Eye.Mask |= camera.Mask;
        picture?.Destroy();
        picture = null;
    }

    /// <summary>Covers the part of the page that is in view, pixel by pixel, so that the picture is as sharp as the page itself.</summary>
    private void Follow()
    {
        var (screen, pixelsPerUnit) = (App.Screen.Size, App.Screen.Height / (2f * Eye.OrthographicSize));
        var size = Vector2.Min(Vector2.Truncate(ArtBookPage.Size * pixelsPerUnit) + new Vector2(2f), screen);
        var corner = Vector2.Truncate(Vector2.Max(Vector2.Zero, Eye.WorldToScreen(Vector3.Zero).AsVector2() - ArtBookPage.Size * pixelsPerUnit / 2f));
        if (picture is null || (size != new Vector2(picture.Width, picture.Height) && App.Clock.RealTime - createdAt > LeastPeriod))
            Renew(size);

        Transform.LocalPosition = new Vector3((corner + (size - screen) / 2f) / pixelsPerUnit, Eye.Near + DistanceFromCameraPlane);
        Transform.LocalScale = new Vector3(size / new Vector2(picture!.Width, picture.Height) / pixelsPerUnit, 1f);
        (camera.OrthographicSize, camera.Aspect) = (size.Y / pixelsPerUnit / 2f, size.X / size.Y);
    }

    private void Renew(Vector2 size)
    {
        picture?.Destroy();
        camera.Target = picture = new RenderTexture((int)size.X, (int)size.Y) { IsCalm = true };
        this.Get<SpriteRenderer>()!.Sprite = new Sprite(picture, pixelsPerUnit: 1f);
        createdAt = App.Clock.RealTime;
    }
}
