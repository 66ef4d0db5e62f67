using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Rooms;

/// <summary>Calculates where a perspective camera may be, and how far away, so that it shows nothing outside its bounds.</summary>
public sealed class CameraBoundsController : ZephraBehaviour
{
    private static readonly Vector3 HalfThickness = new(0f, 0.075f, 0f);

    private PanType panType;

    /// <summary>
    /// One ray for each corner of the bounds. From every point on the ray, that corner appears exactly in the same corner of the screen.
    /// </summary>
    private (Ray TopLeft, Ray TopRight, Ray BottomLeft, Ray BottomRight) corners;

    /// <summary>Raised when a resized window has forced the cameras closer to the scene.</summary>
    public event Action? DistanceLimited;

    public CameraBoundsConfig CameraBoundsConfig { get; set; } = null!;

    public CubeMeshModifier ConfinementModifier { get; set; } = null!;

    public Camera Camera { get; set; } = null!;

    /// <summary>The virtual camera that the player moves.</summary>
    public Transform VCamTransform { get; set; } = null!;

    /// <summary>Largest distance of the camera from the scene. From farther away it would show something outside the bounds.</summary>
    public float MaxDistance { get; private set; }

    private Vector3 PlaneNormal => panType == PanType.Ground ? Vector3.UnitY : -Camera.Transform.Forward;

    public void Initialize(PanType newPanType)
    {
        panType = newPanType;
        SetupBounds();
    }

    public void SetupBounds()
    {
        var (view, config) = (Camera.Transform, CameraBoundsConfig);
        var (left, right) = (view.Right * config.LeftBound, view.Right * config.RightBound);
        var (top, bottom) = (view.Up * config.TopBound, view.Up * config.BottomBound);
        var halfHeight = Camera.FieldOfView / 2f * Maths.DegreesToRadians;
        var halfWidth = halfHeight * Camera.Aspect;

        var backHorizontalCenter = (left + right) / 2f - view.Forward * (Vector3.Distance(left, right) / 2f / MathF.Tan(halfWidth));
        var verticalFit = Vector3.Distance(top, bottom) / 2f / MathF.Tan(halfHeight);
        var backVerticalCenter = (top + bottom) / 2f - view.Forward * verticalFit;
        var (topRay, bottomRay) = (Maths.Normalise(top - backVerticalCenter), Maths.Normalise(bottom - backVerticalCenter));
        corners = (
            Corner(left + top, topRay, -halfWidth), Corner(right + top, topRay, halfWidth),
            Corner(left + bottom, bottomRay, -halfWidth), Corner(right + bottom, bottomRay, halfWidth));
        MaxDistance = MathF.Min(new Ray(backHorizontalCenter, view.Forward).DistanceToPlane(Vector3.Zero, PlaneNormal), verticalFit);

        Ray Corner(Vector3 point, Vector3 ray, float angle) => new(point, -Vector3.Transform(ray, Quaternion.CreateFromAxisAngle(view.Up, angle)));
    }

    public void UpdateConfinementArea() => UpdateConfinementArea(Camera.Transform.Position);

    /// <summary>Outlines the area where the camera may move, on the plane through the given position.</summary>
    public void UpdateConfinementArea(Vector3 cameraPosition)
    {
        var box = ConfinementModifier;
        Shape(corners.TopLeft, box.SetFrontBottomLeft, box.SetFrontTopLeft);
        Shape(corners.TopRight, box.SetFrontBottomRight, box.SetFrontTopRight);
        Shape(corners.BottomLeft, box.SetBackBottomLeft, box.SetBackTopLeft);
        Shape(corners.BottomRight, box.SetBackBottomRight, box.SetBackTopRight);
        box.Apply();

        void Shape(Ray corner, Action<Vector3> setBottom, Action<Vector3> setTop)
        {
            var point = box.Transform.WorldToLocalPoint(corner.At(corner.DistanceToPlane(cameraPosition, PlaneNormal)));
            setBottom(point - HalfThickness);
            setTop(point + HalfThickness);
        }
    }

    /// <summary>Moves the real camera and all virtual cameras to a position at once, but no farther from the scene than the bounds allow.</summary>
    public void ForceCamerasTo(Vector3 position)
    {
        position += Camera.Transform.Forward * ExcessDistance(position);
        Camera.Transform.Position = position;
        foreach (var virtualCamera in this.GetAllInChildren<VirtualCamera>(includeInactive: true))
            virtualCamera.ForcePosition(position);
        UpdateConfinementArea(position);
    }

    protected override void OnAwake() => Managers.DeviceStateManager.OnDimensionsChanged += OnDimensionsChanged;

    protected override void OnDestroyed() => Managers.DeviceStateManager.OnDimensionsChanged -= OnDimensionsChanged;

    protected override void OnEnabled()
    {
        // The window may have been resized while this object was inactive.
        if (MaxDistance > 0f)
            FitToWindow().Detach("The camera may show more than the room");
    }

    private float ExcessDistance(Vector3 position) =>
        MaxDistance > 0f ? MathF.Max(0f, new Ray(position, Camera.Transform.Forward).DistanceToPlane(Vector3.Zero, PlaneNormal) - MaxDistance) : 0f;

    private void OnDimensionsChanged(PixelSize size)
    {
        if (SceneObject.ActiveInHierarchy)
            FitToWindow().Detach("The camera may show more than the room");
    }

    private async Task FitToWindow()
    {
        var height = VCamTransform.Position.Y;
        await App.Loop.EndOfFrame(Lifetime);
        SetupBounds();
        if (MaxDistance <= 0f)
            return;

        UpdateConfinementArea();
        VCamTransform.Position = VCamTransform.Position with { Y = height };
        if (ExcessDistance(Camera.Transform.Position) > 0f)
        {
            ForceCamerasTo(Camera.Transform.Position);
            DistanceLimited?.Invoke();
        }
    }
}
