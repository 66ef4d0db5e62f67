using System.Numerics;
using Engine.Drawing;
using Vyx2.Rooms;

namespace Vyx2.Avatars;

/// <summary>Draws the camera's picture in the part of the screen where another camera shows a given mesh.</summary>
public sealed class LooksCameraMan : CameraManBase
{
    private static readonly Rect Room = new(99.34f, 1.92f, 1.32f, -2.2f);

    private (Bounds Bounds, Vector2 Screen, bool WasActive) fitted;

    [Authored]
    private Renderer ReferencedMesh { get; set; } = null!;

    [Authored]
    private Camera ReferenceCamera { get; set; } = null!;

    /// <summary>A second camera, which shows the same scene at the same scale but fills the whole window.</summary>
    [Authored]
    private Camera? WindowCamera { get; set; }

    [Authored]
    private Vector3 CamPos { get; set; } = new(100f, 1f, -6f);

    /// <summary>Fits the camera's picture to the mesh. If the mesh is not completely visible, the picture stays where it is.</summary>
    public void AdjustCameraViewport()
    {
        var bounds = ReferencedMesh.Bounds;
        var (from, to) = (ReferenceCamera.WorldToViewport(bounds.Center - bounds.Extents), ReferenceCamera.WorldToViewport(bounds.Center + bounds.Extents));
        var area = new Rect(from.X, from.Y, to.X - from.X, to.Y - from.Y);
        if (area is { X: >= 0f and <= 1f, Y: >= 0f and <= 1f, Width: >= 0f and <= 1f, Height: >= 0f and <= 1f })
        {
            MainCamera.Viewport = area;
            MainCamera.Transform.Position = CamPos;
        }

        AlignWindowCamera();
    }

    public override void ApplyBounds()
    {
        base.ApplyBounds();
        AlignWindowCamera();
    }

    protected override void OnStart()
    {
        base.OnStart();
        SetBounds(Room);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var now = (ReferencedMesh.Bounds, App.Screen.Size, MainCamera.SceneObject.ActiveInHierarchy);
        if (now == fitted)
            return;

        fitted = now;
        AdjustCameraViewport();
    }

    private void AlignWindowCamera()
    {
        if (WindowCamera is null)
            return;

        var (place, window) = (MainCamera.PixelArea, App.Screen.Size);
        var unitsPerPixel = 2f * MainCamera.OrthographicSize / place.Height;
        WindowCamera.OrthographicSize = window.Y * unitsPerPixel / 2f;
        WindowCamera.Transform.Position = MainCamera.Transform.Position + new Vector3((window / 2f - place.Center) * unitsPerPixel, 0f);
    }
}
