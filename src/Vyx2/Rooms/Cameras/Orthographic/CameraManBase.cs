using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Rooms;

/// <summary>Keeps the view of an orthographic camera inside a rectangle, which is measured along the camera's right and up axes.</summary>
public class CameraManBase : ZephraBehaviour
{
    private Rect bounds;
    private bool isInitialized;

    /// <summary>The camera to control. If the scene sets none, the main camera is used.</summary>
    public Camera MainCamera { get; set; } = null!;

    public virtual void Initialize()
    {
        if (isInitialized)
            return;

        isInitialized = true;
        MainCamera = MainCamera.OrNull() ?? App.Stage.MainCamera!;
        Managers.DeviceStateManager.OnDimensionsChanged += OnDimensionsChanged;
    }

    /// <summary>Sets the bounds. The height may be negative; the rectangle then starts at its top edge.</summary>
    public virtual void SetBounds(Rect rectangle) =>
        bounds = Rect.FromEdges(rectangle.XMin, MathF.Min(rectangle.YMin, rectangle.YMax), rectangle.XMax, MathF.Max(rectangle.YMin, rectangle.YMax));

    public virtual void ApplyBounds()
    {
        var view = MainCamera.Transform;
        var min = view.WorldToLocalDirection(MainCamera.ViewportToWorld(Vector3.Zero));
        var max = view.WorldToLocalDirection(MainCamera.ViewportToWorld(new Vector3(1f, 1f, 0f)));
        view.Position += view.Right * Push(bounds.XMin - min.X, max.X - bounds.XMax) + view.Up * Push(bounds.YMin - min.Y, max.Y - bounds.YMax);

        static float Push(float belowLowerEdge, float beyondUpperEdge) => MathF.Max(belowLowerEdge, 0f) - MathF.Max(beyondUpperEdge, 0f);
    }

    public void ApplyZoomBounds()
    {
        var (byWidth, byHeight) = (bounds.Width / 2f / MainCamera.Aspect, bounds.Height / 2f);
        if (MainCamera.OrthographicSize > byWidth)
            MainCamera.OrthographicSize = byWidth == 0f ? 1f : byWidth;
        if (MainCamera.OrthographicSize > byHeight)
            MainCamera.OrthographicSize = byHeight == 0f ? 1f : byHeight;
    }

    protected override void OnDestroyed() => Managers.DeviceStateManager.OnDimensionsChanged -= OnDimensionsChanged;

    protected virtual void OnDimensionsChanged(PixelSize size)
    {
        ApplyZoomBounds();
        ApplyBounds();
    }
}
