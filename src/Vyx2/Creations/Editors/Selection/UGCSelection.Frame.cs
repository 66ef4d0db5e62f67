using System.Numerics;
using Engine.Drawing;
using Vyx2.Hud;

namespace Vyx2.Creations;

public sealed partial class UGCSelection
{
    private const float UnreportedDpi = 92f;

    /// <summary>Half the shorter side of the window for which the following sizes are given, in pixels.</summary>
    private const float HalfView = 360f;

    /// <summary>Leaves room for the grips at the sides, which would otherwise lie over the first letter of a text.</summary>
    private const float FrameMargin = 11f;
    private const float SmallestFrame = 60f;
    private const float SmallestSideWithGrip = 90f;

    /// <summary>The corners of the selected element when it was last drawn.</summary>
    public SelectionOutline Outline { get; private set; }

    /// <summary>The corners of the frame, which lies a little outside the element.</summary>
    public SelectionOutline Frame { get; private set; }

    /// <summary>The camera whose view is the editor's page; null for a normal page, which lies in the middle of the world.</summary>
    [NotAuthored]
    public Camera? PageCamera { get; set; }

    public Vector2 PageSize => PageCamera is { } camera ? new Vector2(camera.Aspect, 1f) * (2f * camera.OrthographicSize) : ArtBookPage.Size;

    public Vector3 PageCenter => PageCamera?.Transform.Position ?? Vector3.Zero;

    public SelectionOutline Page
    {
        get
        {
            var (right, up) = (Camera.Transform.Right * PageSize.X / 2f, Camera.Transform.Up * PageSize.Y / 2f);
            var center = PageCenter;
            return new SelectionOutline(center + up - right, center + up + right, center - up - right, center + right - up);
        }
    }

    /// <summary>Whether the element is being moved. Meanwhile only a plain frame is shown, without buttons and grips.</summary>
    [NotAuthored]
    public bool IsElementMoving
    {
        get;
        set
        {
            if (value == field)
                return;

            field = value;
            UpdateSelection();
        }
    }

    /// <summary>Half the shorter side of the window, in world units.</summary>
    public float HalfViewInWorld => Camera.OrthographicSize * MathF.Min(App.Screen.Width, App.Screen.Height) / Camera.PixelArea.Height;

    /// <summary>The size, in world units, of a pixel in a window that is 720 pixels high.</summary>
    public float PixelInWorld => HalfViewInWorld / HalfView;

    private bool OffersGrips => HasCornerManipulators && ScalingEnabled && !IsElementMoving;

    /// <summary>Frames the element under the pointer, to show that it can be selected; null removes that frame.</summary>
    public void SetHoveredElement(UGCElement? element)
    {
        hoverLines.SetActive(element is not null);
        if (element is not null)
            hoverLines.Place(FindFrame(element, out _), PixelInWorld, isPlain: true);
    }

    internal Vector3 OnFramePlane(Vector3 point) =>
        DragPlane.Project(point, Camera.Transform.Position + Camera.Transform.Forward * (Camera.Near + DistaceFromCameraPlane), Camera);

    private SelectionOutline FindFrame(UGCElement element, out SelectionOutline outline)
    {
        outline = SelectionOutline.Of(element, Camera, Camera.Near + DistaceFromCameraPlane);
        return outline.Widen(FrameMargin * PixelInWorld, SmallestFrame * PixelInWorld);
    }

    private void Refresh()
    {
        var size = HalfViewInWorld * UiSize;
        foreach (var button in allButtons)
            button.Transform.LocalScale = new Vector3(size);
        if (HasCornerManipulators)
        {
            foreach (var corner in selectionCorners)
                corner.Transform.LocalScale = new Vector3(size * gripScale);
            foreach (var side in resizeHandles)
                side.Transform.LocalScale = new Vector3(size * gripScale * SideSize);
        }

        UpdateSelection();
    }

    private void UpdateSelection()
    {
        if (!hasStarted)
            return;

        if (GetSelectedElement() is not { } element)
        {
            SetSelectionVisibility(false);
            return;
        }

        Frame = FindFrame(element, out var outline);
        Outline = outline;
        selectionLines.Place(Frame, PixelInWorld, isPlain: IsElementMoving);
        if (HasCornerManipulators)
            PlaceGrips(element);

        SetSelectionVisibility(true);
        PlaceButtons(element);
    }

    /// <summary>Places the grips. Their positions are on the element, where the drag is measured; their pictures are drawn on the frame.</summary>
    private void PlaceGrips(UGCElement element)
    {
        var rotation = DragPlane.LookingAlong(Camera, element.Transform.Up);
        Place(selectionCorners[0], Outline.TopLeft, Frame.TopLeft);
        Place(selectionCorners[1], Outline.TopRight, Frame.TopRight);
        Place(selectionCorners[2], Outline.BottomLeft, Frame.BottomLeft);
        Place(selectionCorners[3], Outline.BottomRight, Frame.BottomRight);
        Place(resizeHandles[0], Outline.Left, Frame.Left);
        Place(resizeHandles[1], Outline.Right, Frame.Right);

        void Place(SceneObject grip, Vector3 onElement, Vector3 onFrame)
        {
            (grip.Transform.Position, grip.Transform.Rotation) = (onElement - handlesOffset, rotation);
            grip.Transform.Children[0].Position = onFrame - handlesOffset;
        }
    }

    private void SetSelectionVisibility(bool visible)
    {
        if (HasCornerManipulators && hasStarted)
        {
            foreach (var corner in selectionCorners)
                corner.SetActive(visible && OffersGrips);

            var isStretchable = GetSelectedElement() is IResizable && MathF.Max(Frame.Width, Frame.Height) >= SmallestSideWithGrip * PixelInWorld;
            foreach (var side in resizeHandles)
                side.SetActive(visible && OffersGrips && isStretchable);
        }

        if (visible == selectionVisible)
            return;

        selectionVisible = visible;
        UiParent.SceneObject.SetActive(visible);
        selectionLines.SetActive(visible);
        allButtons.ForEach(button => button.SetActive(visible));
    }

    private void CreateGrips()
    {
        gripScale = FindGripScale();
        for (var i = 0; i < selectionCorners.Length; i++)
            selectionCorners[i] = AddGrip(SelectionCornerTemplate!, corner => OnCornerManipulatorMouseDown?.Invoke(corner));
        for (var i = 0; i < selectionCorners.Length; i++)
            selectionCorners[i].Get<UGCSelectionHandleScaling>()!.OppositeHandle = selectionCorners[^(i + 1)].Transform;
        for (var i = 0; i < resizeHandles.Length; i++)
            resizeHandles[i] = AddGrip(SelectionSideTemplate!, side => OnEdgeManipulatorMouseDown?.Invoke(side));
    }

    private SceneObject AddGrip(Template template, Action<SceneObject> onPressed)
    {
        var grip = Add(template, UiParent);
        grip.GetInChildren<MouseDownUIListener>(includeInactive: true)!.OnMouseDownEvent += () => onPressed(grip);
        return grip;
    }

    /// <summary>Creates an object on the layer of the selection frame. It is hidden at first.</summary>
    internal SceneObject Add(Template template, Transform? parent = null)
    {
        var part = PagePart.Add(template, parent ?? Transform, Camera);
        part.SetActive(false);
        return part;
    }

    /// <summary>Enlarges the grips on small touch screens, where fingers need more room.</summary>
    private static float FindGripScale()
    {
        var dpi = App.Screen.PixelsPerInch > 0f ? App.Screen.PixelsPerInch : UnreportedDpi;
        var config = UGCSelectionConfig.Instance;
        return App.Input.UsesMouse || App.Screen.Height / dpi > config.ScreenHeightThresholdInInchesForUsingBigHitArea ? 1f : config.HandleHitAreaScaleOnMobile;
    }
}
