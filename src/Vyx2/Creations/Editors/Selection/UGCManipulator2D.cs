/*
 * Turns presses of the pointer into selecting and dragging. The camera controller reports presses
 * and clicks in the world, and the handles report theirs through the OnMouseDownOn methods; both
 * kinds of press set mouseDown, and OnUpdate follows them until the pointer is let go. The drag
 * field says what is being dragged, and changes go through SetDrag, which raises the stopped and
 * started events. The three helpers work out corner, edge and rotation drags, while
 * TouchInteractor is enabled for the others.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Physics;
using Vyx2.Rooms;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Lets the player select, drag, scale and turn the elements of a flat creation, and keeps them in their order.</summary>
public sealed partial class UGCManipulator2D : ZephraBehaviour
{
    /// <summary>How far a press may move and still be a click, in hundredths of the screen's shorter side.</summary>
    private const float ClickReach = 0.6f;

    private readonly Dictionary<Collider, UGCElement> elementsByColliders = [];
    /// <summary>
    /// Refilled by each CastRay, so a result has to be read before the next cast.
    /// </summary>
    private readonly List<RayHit> hits = [];
    private UGCElement? selectedElement;
    /// <summary>
    /// The element under a press that is not yet known to be a click or a drag.
    /// </summary>
    private UGCElement? pressedElement;
    private Vector2 pressedAt;
    private bool mouseDown;
    private Drag drag;
    private UGCManipulator2DScaling ugcScaler = null!;
    private UGCManipulator2DResizing ugcResizer = null!;
    private UGCManipulator2DRotation ugcRotator = null!;

    private enum Drag
    {
        None,
        Element,
        MovementHandle,
        Corner,
        ResizeHandle,
        RotationHandle,
    }

    public event Action<UGCElement>? ClickedOnElement;

    public event Action? ClickedOnNothing;

    public event Action? StartedDraggingElement;

    public event Action? StoppedDraggingElement;

    public event Action? StartedDraggingCorner;

    public event Action? StoppedDraggingCorner;

    public event Action? StartedDraggingRotationHandle;

    public event Action? StoppedDraggingRotationHandle;

    public event Action? StartedDraggingResizeHandle;

    public event Action? StoppedDraggingResizeHandle;

    public event Action? StartedDraggingMovementHandle;

    public event Action? StoppedDraggingMovementHandle;

    public CameraControllerBase CameraController { get; set; } = null!;

    /// <summary>The main camera, unless the scene names another.</summary>
    public Camera Camera { get; set; } = null!;

    public EditorElementTouchInteraction TouchInteractor { get; set; } = null!;

    private static bool IsPointerHeld => App.Input.IsButtonDown(0) || App.Input.Touches.Any(static touch => touch.Phase < TouchPhase.Ended);

    private static Vector2 PointerPosition => App.Input.Touches.Count > 0 ? App.Input.Touches[0].Position : App.Input.MousePosition;

    /// <summary>
    /// On a screen of 1280 by 720 pixels the pointer may move 0.6 / 100 * 720 = 4.32 pixels before
    /// the press counts as a drag.
    /// </summary>
    private static bool HasMovedFrom(Vector2 screenPosition) =>
        Vector2.Distance(PointerPosition, screenPosition) > ClickReach / 100f * MathF.Min(App.Screen.Width, App.Screen.Height);

    public UGCElement? GetSelectedElement() => selectedElement.OrNull();

    public void SetSelectedElement(UGCElement? element)
    {
        selectedElement = element;
        if (element is not null && HasTouchInteractions(element))
            TouchInteractor.SetTarget(element.Transform);
    }

    public void Deselect() => selectedElement = null;

    /// <summary>Mirrors the selected element.</summary>
    public void Flip()
    {
        if (GetSelectedElement() is { } element)
            Flip(element);
    }

    public void Flip(UGCElement element) => element.Transform.LocalScale *= new Vector3(-1f, 1f, 1f);

    public void CycleEffectIntensity() => (GetSelectedElement() as EffectElement)?.CycleEffectIntensity();

    public void OnMouseDownOnScaleCorner(SceneObject corner)
    {
        // The drag is set first, so the listeners of StartedDraggingCorner run before the scaler
        // is told. A null result means that no drag began.
        if (BeginHandleDrag(Drag.Corner) is { } element)
            ugcScaler.StartedDraggingCorner(element, corner.Transform);
    }

    public void OnMouseDownOnSizeEdge(SceneObject edge)
    {
        if (BeginHandleDrag(Drag.ResizeHandle) is { } element)
            ugcResizer.StartedDraggingHandle(element, edge.Transform);
    }

    public void OnMouseDownOnRotationButton()
    {
        if (BeginHandleDrag(Drag.RotationHandle) is { } element)
            ugcRotator.StartedDraggingHandle(element);
    }

    public void OnMouseDownOnMovementButton() => BeginHandleDrag(Drag.MovementHandle);

    protected override void OnAwake()
    {
        Camera = Camera.OrNull() ?? App.Stage.MainCamera!;
        cameraPlane = CameraPlane.Of(Camera);
    }

    /// <summary>
    /// The helpers receive the camera as it is now, so another camera has to be assigned before
    /// this runs.
    /// </summary>
    protected override void OnStart()
    {
        (ugcScaler, ugcResizer, ugcRotator) = (new UGCManipulator2DScaling(Camera), new UGCManipulator2DResizing(Camera), new UGCManipulator2DRotation(Camera));
        CameraController.ClickCallback += OnClickedInWorld;
        CameraController.MouseDownCallback += OnMouseDownInWorld;
    }

    protected override void OnEnabled() => App.Events.IsClickableInWorld = IsElementUnder;

    protected override void OnDisabled()
    {
        StopDragging();
        App.Events.IsClickableInWorld = null;
    }

    protected override void OnUpdate()
    {
        // Letting go is checked first, so that a press that has ended cannot still become a drag.
        // With an element selected, a second finger turns whatever drag is going on into an
        // element drag. A pressed element waits until the pointer has left the click reach.
        if (mouseDown && !IsPointerHeld)
            EndPress();
        else if (mouseDown && GetSelectedElement() is not null && App.Input.Touches.Count > 1)
            SetDrag(Drag.Element);
        else if (pressedElement is not null && HasMovedFrom(pressedAt))
            DragPressedElement();

        if (GetSelectedElement() is not { } element)
            return;

        // Scaler and resizer are told of mirroring, which shows as a negative X scale. Element and
        // movement drags have no case here, as TouchInteractor is enabled for them.
        var isFlipped = element.Transform.LocalScale.X < 0f;
        switch (drag)
        {
            case Drag.Corner:
                ugcScaler.OnCornerDragged(isFlipped);
                break;
            case Drag.RotationHandle:
                ugcRotator.OnHandleDragged();
                break;
            case Drag.ResizeHandle:
                ugcResizer.OnHandleDragged(isFlipped);
                break;
        }
    }

    protected override void OnDestroyed()
    {
        // At the end of a scene the controller may be gone before this object.
        if (!CameraController.IsAlive())
            return;

        CameraController.ClickCallback -= OnClickedInWorld;
        CameraController.MouseDownCallback -= OnMouseDownInWorld;
    }

    /// <summary>
    /// An element without a model counts as touchable, since null matches neither type.
    /// </summary>
    private static bool HasTouchInteractions(UGCElement element) => element.GetModel()?.Model is not (BackgroundItemRelation or MusicItemRelation);

    /// <summary>Only selects: by the time of a click the button is up, so that nothing can be dragged any more.</summary>
    private void OnClickedInWorld(Vector2 screenPosition)
    {
        if (HasMovedFrom(pressedAt))
            return;

        if (FindNearest(screenPosition) is { } element)
            Select(element);
        else
            ClickedOnNothing?.Invoke();
    }

    /// <summary>The selected element can be taken also where another lies in front of it.</summary>
    private void OnMouseDownInWorld()
    {
        (mouseDown, pressedAt) = (true, PointerPosition);
        CastRay(pressedAt);
        if (GetSelectedElement() is { } selected && hits.Exists(hit => elementsByColliders.GetValueOrDefault(hit.Collider) == selected))
        {
            SetDrag(Drag.Element);
            return;
        }

        // The page would slide along otherwise, until the press is known to be a drag.
        pressedElement = FindNearest(pressedAt);
        if (pressedElement is not null)
            CameraController.PanningEnabled = false;
    }

    private void DragPressedElement()
    {
        var element = pressedElement!;
        // Cleared before anything else, so that OnUpdate does this once per press, even if the
        // element has been destroyed meanwhile.
        pressedElement = null;
        if (!element.IsAlive())
            return;

        // Selecting comes first, because it can give TouchInteractor its target before SetDrag
        // enables it. FollowFrom gets the place of the press, as the pointer has already moved on.
        Select(element);
        SetDrag(Drag.Element);
        TouchInteractor.FollowFrom(pressedAt);
    }

    private void Select(UGCElement element)
    {
        // Listeners still find the former selection in GetSelectedElement, and a selection they
        // make themselves is replaced by the next call.
        ClickedOnElement?.Invoke(element);
        SetSelectedElement(element);
    }

    private UGCElement? BeginHandleDrag(Drag handle)
    {
        // Without a held pointer the next OnUpdate would end the drag at once, so none is begun.
        if (!IsPointerHeld || GetSelectedElement() is not { } element)
            return null;

        mouseDown = true;
        SetDrag(handle);
        return element;
    }

    private void EndPress()
    {
        mouseDown = false;
        if (pressedElement is not null)
            (pressedElement, CameraController.PanningEnabled) = (null, true);
        StopDragging();
    }

    private void StopDragging() => SetDrag(Drag.None);

    private void SetDrag(Drag next)
    {
        // OnUpdate asks for the same state in each frame while two fingers are down, which must
        // not raise the events again.
        if (next == drag)
            return;

        // Going from Element to Corner raises StoppedDraggingElement, disables TouchInteractor,
        // and then raises StartedDraggingCorner. The field changes before the listeners run, so
        // one that asks for the new state again has no effect.
        var former = drag;
        drag = next;
        Tell(former, (StoppedDraggingElement, StoppedDraggingMovementHandle, StoppedDraggingCorner, StoppedDraggingResizeHandle, StoppedDraggingRotationHandle));
        TouchInteractor.Enabled = next is Drag.Element or Drag.MovementHandle;
        Tell(next, (StartedDraggingElement, StartedDraggingMovementHandle, StartedDraggingCorner, StartedDraggingResizeHandle, StartedDraggingRotationHandle));
    }

    private static void Tell(Drag drag, (Action? Element, Action? Movement, Action? Corner, Action? Resize, Action? Rotation) listeners) => (drag switch
    {
        Drag.Element => listeners.Element,
        Drag.MovementHandle => listeners.Movement,
        Drag.Corner => listeners.Corner,
        Drag.ResizeHandle => listeners.Resize,
        Drag.RotationHandle => listeners.Rotation,
        _ => null,
    })?.Invoke();

    private bool IsElementUnder(Vector2 screenPosition) => FindNearest(screenPosition) is not null;

    private UGCElement? FindNearest(Vector2 screenPosition)
    {
        CastRay(screenPosition);
        // Relies on the nearest hit being first in the list. If its collider is not in the
        // dictionary the result is null, even when an element lies behind it.
        return hits.Count == 0 ? null : elementsByColliders.GetValueOrDefault(hits[0].Collider).OrNull();
    }

    private void CastRay(Vector2 screenPosition) => App.Physics.RayCastAll(Camera.ScreenRay(screenPosition), hits);
}
