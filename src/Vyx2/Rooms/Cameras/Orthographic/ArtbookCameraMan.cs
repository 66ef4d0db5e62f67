using System.Numerics;
using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>Takes the camera's bounds and first view from the configuration of the controller on the same object.</summary>
public sealed class ArtbookCameraMan : CameraManBase
{
    protected override void OnAwake()
    {
        Initialize();
        var config = (CameraControlWithBoundsConfig)this.Get<CameraControllerBase>()!.CameraConfig;
        MainCamera.OrthographicSize = config.OthographicSize;
        SetBounds(config.Bounds);
    }

    /// <summary>Places the camera so that a page fills a part of the view. The player can zoom in from there, but not out.</summary>
    /// <param name="pageSize">Size of the page in world units.</param>
    /// <param name="place">The part of the view to fill, in fractions of the view.</param>
    public void ShowPage(Vector2 pageSize, Rect place)
    {
        MainCamera.OrthographicSize = pageSize.Y / place.Height / 2f;
        ArtBookViewer.FacePage(MainCamera);
        var (view, height) = (MainCamera.Transform, 2f * MainCamera.OrthographicSize);
        var offset = (place.Center - new Vector2(0.5f)) * new Vector2(height * MainCamera.Aspect, height);
        view.Position -= view.Right * offset.X + view.Up * offset.Y;

        var min = view.WorldToLocalDirection(MainCamera.ViewportToWorld(Vector3.Zero));
        var max = view.WorldToLocalDirection(MainCamera.ViewportToWorld(new Vector3(1f, 1f, 0f)));
        SetBounds(Rect.FromEdges(min.X, min.Y, max.X, max.Y));
    }
}
