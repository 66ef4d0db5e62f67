using System.Numerics;
using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>Takes its bounds and its first view from the settings of the controller beside it.</summary>
public sealed class ArtbookCameraMan : CameraManBase
{
    protected override void OnAwake()
    {
        Initialize();
        var config = (CameraControlWithBoundsConfig)this.Get<CameraControllerBase>()!.CameraConfig;
        MainCamera.OrthographicSize = config.OthographicSize;
        SetBounds(config.Bounds);
    }

    /// <summary>Lets a page fill a part of the view. The player can go nearer, but not further away.</summary>
    /// <param name="pageSize">In the world.</param>
    /// <param name="place">In fractions of the view.</param>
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
