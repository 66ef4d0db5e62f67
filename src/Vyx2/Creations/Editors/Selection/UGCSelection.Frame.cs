using System.Numerics;
using Engine.Input;
using Vyx2.Core;
using Vyx2.Hud;
using Vyx2.Rooms;

namespace Vyx2.Creations;

public sealed partial class UGCSelection
{
    private const float UnreportedDpi = 92f;

    /// <summary>Half the shorter side of the window that the sizes below are drawn for.</summary>
    private const float HalfView = 360f;

    private const float FrameMargin = 3f;
    private const float SmallestFrame = 60f;
    private const float SmallestSideWithGrip = 90f;

    /// <summary>Where the frame was drawn last.</summary>
    public SelectionOutline Frame { get; private set; }

    /// <summary>While the element is moved only a plain frame shows where it is.</summary>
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

    /// <summary>Half the shorter side of the window, in the units in which the camera sees the page.</summary>
    private float HalfViewInWorld => Camera.OrthographicSize * MathF.Min(App.Screen.Width, App.Screen.Height) / Camera.PixelArea.Height;

    private bool OffersGrips => HasCornerManipulators && ScalingEnabled && !IsElementMoving;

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

        var pixel = HalfViewInWorld / HalfView;
        var outline = SelectionOutline.Of(element, Camera, Camera.Near + DistaceFromCameraPlane);
        Frame = outline.Widen(FrameMargin * pixel, SmallestFrame * pixel);
        PlaceLines(pixel);
        if (HasCornerManipulators)
            PlaceGrips(element, outline);

        SetSelectionVisibility(true);
        PlaceButtons(element);
    }

    private void PlaceLines(float pixel)
    {
        ReadOnlySpan<(Vector3 Start, Vector3 End)> sides =
            [(Frame.TopLeft, Frame.TopRight), (Frame.TopLeft, Frame.BottomLeft), (Frame.TopRight, Frame.BottomRight), (Frame.BottomLeft, Frame.BottomRight)];
        for (var i = 0; i < selectionLines.Length; i++)
        {
            var line = selectionLines[i].Get<SelectionLine>()!;
            line.Place(sides[i].Start, sides[i].End, pixel);
            line.SetPlain(IsElementMoving);
        }
    }

    /// <summary>A grip stands at the element itself, from where it is pulled, and is seen at the frame.</summary>
    private void PlaceGrips(UGCElement element, SelectionOutline outline)
    {
        var rotation = DragPlane.LookingAlong(Camera, element.Transform.Up);
        Place(selectionCorners[0], outline.TopLeft, Frame.TopLeft);
        Place(selectionCorners[1], outline.TopRight, Frame.TopRight);
        Place(selectionCorners[2], outline.BottomLeft, Frame.BottomLeft);
        Place(selectionCorners[3], outline.BottomRight, Frame.BottomRight);
        Place(resizeHandles[0], outline.Left, Frame.Left);
        Place(resizeHandles[1], outline.Right, Frame.Right);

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

            var isStretchable = GetSelectedElement() is IResizable && Frame.Height >= SmallestSideWithGrip * HalfViewInWorld / HalfView;
            foreach (var side in resizeHandles)
                side.SetActive(visible && OffersGrips && isStretchable);
        }

        if (visible == selectionVisible)
            return;

        selectionVisible = visible;
        UiParent.SceneObject.SetActive(visible);
        foreach (var line in selectionLines)
            line.SetActive(visible);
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
        var grip = Add(template);
        grip.GetInChildren<MouseDownUIListener>(includeInactive: true)!.OnMouseDownEvent += () => onPressed(grip);
        return grip;
    }

    private SceneObject Add(Template template)
    {
        var part = template.Instantiate(UiParent);
        RoomContentUtil.SetLayerToSelfAndChildren(part, App.Layers.Number(LayerNames.VYX2_GENERIC_6));
        foreach (var canvas in part.GetAllInChildren<Engine.UI.Canvas>(includeInactive: true))
            canvas.Camera = Camera;
        part.SetActive(false);
        return part;
    }

    /// <summary>Fingers need more room on a small screen.</summary>
    private static float FindGripScale()
    {
        var dpi = App.Screen.PixelsPerInch > 0f ? App.Screen.PixelsPerInch : UnreportedDpi;
        var config = UGCSelectionConfig.Instance;
        return App.Input.UsesMouse || App.Screen.Height / dpi > config.ScreenHeightThresholdInInchesForUsingBigHitArea ? 1f : config.HandleHitAreaScaleOnMobile;
    }
}
