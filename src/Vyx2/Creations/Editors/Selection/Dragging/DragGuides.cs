using System.Globalization;
using System.Numerics;
using Engine.Drawing;
using Engine.Text;

namespace Vyx2.Creations;

/// <summary>Snaps a dragged element to the middle of the page and to straight angles, and keeps it from being dragged off the page.</summary>
public sealed class DragGuides : ZephraBehaviour
{
    /// <summary>This and the following distances are in pixels of a window that is 720 pixels high.</summary>
    private const float SnapDistance = 8f;

    private const float LeastOnPage = 24f;
    private const float AngleDistance = 57f;
    private const float SnapAngle = 15f;
    private const float SnapReach = 1f;

    private SpriteRenderer upright = null!;
    private SpriteRenderer level = null!;
    private SceneObject angle = null!;
    private bool hasPointed;

    public UGCSelection Selection { get; set; } = null!;

    public UGCManipulator2D Manipulator { get; set; } = null!;

    public Template GuideTemplate { get; set; } = null!;

    public Template AngleTemplate { get; set; } = null!;

    private Camera Camera => Selection.Camera;

    private Vector2 PageSize => Selection.PageSize;

    private float Pixel => Selection.PixelInWorld;

    public bool IsOnPage(Vector2 screenPosition)
    {
        var point = Camera.ScreenRay(screenPosition).Origin - Selection.PageCenter;
        return MathF.Abs(Vector3.Dot(point, Camera.Transform.Right)) <= PageSize.X / 2f && MathF.Abs(Vector3.Dot(point, Camera.Transform.Up)) <= PageSize.Y / 2f;
    }

    /// <summary>Snaps a turned element to the nearest straight angle if it is close to it, and shows the angle.</summary>
    public void GuideTurn(UGCElement element)
    {
        var turned = DragPlane.SignedAngle(Camera.Transform.Up, element.Transform.Up, Camera);
        var straight = MathF.Round(turned / SnapAngle) * SnapAngle;
        if (MathF.Abs(turned - straight) <= SnapReach)
        {
            DragPlane.Turn(element, straight - turned, Camera);
            turned = straight;
        }

        angle.GetInChildren<TextGraphic>(includeInactive: true)!.Text = string.Create(CultureInfo.CurrentCulture, $"{-MathF.Round(turned) + 0f:0}°");
        angle.SetActive(true);
    }

    protected override void OnStart()
    {
        upright = Selection.Add(GuideTemplate).Get<SpriteRenderer>()!;
        level = Selection.Add(GuideTemplate).Get<SpriteRenderer>()!;
        angle = Selection.Add(AngleTemplate);
        Manipulator.TouchInteractor.Guide = GuideMove;
        Manipulator.Guides = this;
    }

    /// <summary>Runs after the selection frame's own update, because the angle is shown beside one of its buttons.</summary>
    protected override void OnLateUpdate()
    {
        var drag = Manipulator.CurrentDrag;
        if (drag is not (ElementDrag.Element or ElementDrag.MovementHandle))
        {
            Selection.IsElementMoving = false;
            ShowLines(isInMiddle: false, isHalfwayUp: false);
        }

        if (drag == ElementDrag.RotationHandle)
            PlaceAngle();
        else
            angle.SetActive(false);

        // The page may have opened under a pointer that rests.
        hasPointed |= App.Input.MouseDelta != default;
        var hovered = hasPointed && App.Input.UsesMouse && !App.Input.IsAnyButtonDown ? Manipulator.FindElementUnderPointer() : null;
        Selection.SetHoveredElement(hovered == Manipulator.GetSelectedElement() ? null : hovered);
    }

    /// <summary>Corrects the position to which the pointer has dragged an element.</summary>
    private Vector3 GuideMove(Vector3 wanted)
    {
        if (Manipulator.GetSelectedElement() is not { } element)
            return wanted;

        Selection.IsElementMoving |= wanted != element.Transform.Position;
        var view = Camera.Transform;
        var toCenter = element.GetGlobalCenter() - element.Transform.Position - Selection.PageCenter;
        var (x, y) = (Vector3.Dot(wanted + toCenter, view.Right), Vector3.Dot(wanted + toCenter, view.Up));
        var (snapsAcross, snapsUp) = (MathF.Abs(x) <= SnapDistance * Pixel, MathF.Abs(y) <= SnapDistance * Pixel);
        var reach = Selection.Outline.ReachAlong(view.Right, view.Up) + PageSize / 2f - new Vector2(LeastOnPage * Pixel);
        var (placedX, placedY) = (snapsAcross ? 0f : Math.Clamp(x, -reach.X, reach.X), snapsUp ? 0f : Math.Clamp(y, -reach.Y, reach.Y));

        ShowLines(snapsAcross, snapsUp);
        return wanted + view.Right * (placedX - x) + view.Up * (placedY - y);
    }

    private void ShowLines(bool isInMiddle, bool isHalfwayUp)
    {
        upright.SceneObject.SetActive(isInMiddle);
        level.SceneObject.SetActive(isHalfwayUp);
        if (isInMiddle)
            Place(upright, 0f, PageSize.Y);
        if (isHalfwayUp)
            Place(level, 90f, PageSize.X);
    }

    private void Place(SpriteRenderer line, float turn, float length)
    {
        // The sprite has four pixels for each pixel of the screen.
        var scale = Pixel * line.Sprite!.PixelsPerUnit / 4f;
        line.Transform.Position = Selection.OnFramePlane(Selection.PageCenter);
        line.Transform.Rotation = Camera.Transform.Rotation * Maths.FromEuler(new Vector3(0f, 0f, turn));
        line.Transform.LocalScale = new Vector3(scale);
        line.Size = new Vector2(line.Sprite.Size.X, length / scale);
    }

    private void PlaceAngle()
    {
        var handle = Selection.GetButton<UGCSelectionHandleRotation>();
        if (handle is null)
            return;

        angle.Transform.Position = handle.Transform.Position + Camera.Transform.Right * (AngleDistance * Pixel);
        (angle.Transform.Rotation, angle.Transform.LocalScale) = (Camera.Transform.Rotation, handle.Transform.LocalScale);
    }
}
