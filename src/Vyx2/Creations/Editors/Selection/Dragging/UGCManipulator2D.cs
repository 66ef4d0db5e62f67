using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Physics;
using Vyx2.Rooms;
using Vyx2.Shops;
using Vyx2.UI;

namespace Vyx2.Creations;

/// <summary>Lets the player select, drag, scale and turn the elements of a two-dimensional creation, and keeps them in order.</summary>
public sealed partial class UGCManipulator2D : ZephraBehaviour
{
    /// <summary>How far the pointer may move during a click, in hundredths of the window's shorter side.</summary>
    private const float ClickReach = 0.6f;

    private readonly Dictionary<Collider, UGCElement> elementsByColliders = [];
    private readonly List<RayHit> hits = [];
    private Func<Vector2, bool>? isClickableBeneath;
    private UGCElement? selectedElement;
    private UGCElement? pressedElement;
    private Vector2 pressedAt;
    private bool pannedBeforePress;
    private bool mouseDown;
    private ElementPlacement dragStart;
    private UGCManipulator2DScaling ugcScaler = null!;
    private UGCManipulator2DResizing ugcResizer = null!;
    private UGCManipulator2DRotation ugcRotator = null!;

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

    /// <summary>The main camera, unless the scene sets another one.</summary>
    public Camera Camera { get; set; } = null!;

    public EditorElementTouchInteraction TouchInteractor { get; set; } = null!;

    [NotAuthored]
    public DragGuides? Guides { get; set; }

    public ElementDrag CurrentDrag { get; private set; }

    private static bool IsPointerHeld => App.Input.IsButtonDown(0) || App.Input.Touches.Any(static touch => touch.Phase < TouchPhase.Ended);

    private static bool HasMovedFrom(Vector2 screenPosition) =>
        Vector2.Distance(InputUtility.PointerPosition, screenPosition) > ClickReach / 100f * MathF.Min(App.Screen.Width, App.Screen.Height);

    public UGCElement? GetSelectedElement() => selectedElement.OrNull();

    public void SetSelectedElement(UGCElement? element)
    {
        selectedElement = element;
        if (element is not null && HasTouchInteractions(element))
            TouchInteractor.SetTarget(element.Transform);
    }

    public void Deselect() => selectedElement = null;

    /// <summary>Finds the element that a press at the pointer would select or drag.</summary>
    public UGCElement? FindElementUnderPointer() => App.Events.IsOverUI() ? null : FindTakeable(InputUtility.PointerPosition);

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
        if (BeginHandleDrag(ElementDrag.Corner) is { } element)
            ugcScaler.StartedDraggingCorner(element, corner.Transform);
    }

    public void OnMouseDownOnSizeEdge(SceneObject edge)
    {
        if (BeginHandleDrag(ElementDrag.ResizeHandle) is { } element)
            ugcResizer.StartedDraggingHandle(element, edge.Transform);
    }

    public void OnMouseDownOnRotationButton()
    {
        if (BeginHandleDrag(ElementDrag.RotationHandle) is { } element)
            ugcRotator.StartedDraggingHandle(element);
    }

    public void OnMouseDownOnMovementButton() => BeginHandleDrag(ElementDrag.MovementHandle);

    protected override void OnAwake()
    {
        Camera = Camera.OrNull() ?? App.Stage.MainCamera!;
        cameraPlane = CameraPlane.Of(Camera);
    }

    protected override void OnStart()
    {
        ugcScaler = new UGCManipulator2DScaling(Camera);
        ugcResizer = new UGCManipulator2DResizing(Camera);
        ugcRotator = new UGCManipulator2DRotation(Camera);
        CameraController.ClickCallback += OnClickedInWorld;
        CameraController.MouseDownCallback += OnMouseDownInWorld;
    }

    /// <summary>Makes only elements clickable. The editor may cover a room, so the room's own check is remembered and restored afterwards.</summary>
    protected override void OnEnabled() => (isClickableBeneath, App.Events.IsClickableInWorld) = (App.Events.IsClickableInWorld, IsElementUnder);

    protected override void OnDisabled()
    {
        StopDragging();

        // The next scene may already have set its own check, which must stay.
        if (App.Events.IsClickableInWorld?.Target == this)
            App.Events.IsClickableInWorld = (isClickableBeneath?.Target as Component).IsAlive() ? isClickableBeneath : null;
    }

    protected override void OnUpdate()
    {
        if (mouseDown && !IsPointerHeld)
            EndPress();
        else if (mouseDown && GetSelectedElement() is not null && App.Input.Touches.Count > 1)
            SetDrag(ElementDrag.Element);
        else if (pressedElement is not null && HasMovedFrom(pressedAt))
            DragPressedElement();

        if (CurrentDrag != ElementDrag.None && App.Input.WasKeyPressed(Key.Escape))
            UndoDrag();
        if (GetSelectedElement() is not { } element)
            return;

        var isFlipped = element.Transform.LocalScale.X < 0f;
        switch (CurrentDrag)
        {
            case ElementDrag.Corner:
                ugcScaler.OnCornerDragged(isFlipped);
                break;
            case ElementDrag.RotationHandle:
                ugcRotator.OnHandleDragged();
                Guides?.GuideTurn(element);
                break;
            case ElementDrag.ResizeHandle:
                ugcResizer.OnHandleDragged(isFlipped);
                break;
        }
    }

    protected override void OnDestroyed()
    {
        if (!CameraController.IsAlive())
            return;

        CameraController.ClickCallback -= OnClickedInWorld;
        CameraController.MouseDownCallback -= OnMouseDownInWorld;
    }

    private static bool HasTouchInteractions(UGCElement element) => element.GetModel()?.Model is not (BackgroundItemRelation or MusicItemRelation);

    /// <summary>Selects the clicked element. It cannot be dragged, since a click is only reported when the button has been released.</summary>
    private void OnClickedInWorld(Vector2 screenPosition)
    {
        if (HasMovedFrom(pressedAt))
            return;

        if (FindNearest(screenPosition) is { } element)
            Select(element);
        else
            ClickedOnNothing?.Invoke();
    }

    private void OnMouseDownInWorld()
    {
        (mouseDown, pressedAt) = (true, InputUtility.PointerPosition);
        if (FindTakeable(pressedAt) is not { } element)
            return;

        if (element == GetSelectedElement())
        {
            SetDrag(ElementDrag.Element);
            return;
        }

        // Panning is disabled until the press turns out to be a click or a drag; otherwise the page would move along.
        pressedElement = element;
        pannedBeforePress = CameraController.PanningEnabled;
        CameraController.PanningEnabled = false;
    }

    private void DragPressedElement()
    {
        var element = pressedElement!;
        pressedElement = null;
        if (!element.IsAlive())
            return;

        Select(element);
        SetDrag(ElementDrag.Element);
        TouchInteractor.FollowFrom(pressedAt);
    }

    private void Select(UGCElement element)
    {
        ClickedOnElement?.Invoke(element);
        SetSelectedElement(element);
    }

    private UGCElement? BeginHandleDrag(ElementDrag handle)
    {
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
            (pressedElement, CameraController.PanningEnabled) = (null, pannedBeforePress);
        StopDragging();
    }

    private void UndoDrag()
    {
        // The element is moved back first, so that the listeners of the drag's end find it in its old place.
        dragStart.Restore();
        EndPress();
    }

    private void StopDragging() => SetDrag(ElementDrag.None);

    private void SetDrag(ElementDrag next)
    {
        if (next == CurrentDrag)
            return;

        var former = CurrentDrag;
        CurrentDrag = next;
        if (former == ElementDrag.None && GetSelectedElement() is { } element)
            dragStart = ElementPlacement.Of(element);
        Tell(former, (StoppedDraggingElement, StoppedDraggingMovementHandle, StoppedDraggingCorner, StoppedDraggingResizeHandle, StoppedDraggingRotationHandle));
        TouchInteractor.Enabled = next is ElementDrag.Element or ElementDrag.MovementHandle;
        Tell(next, (StartedDraggingElement, StartedDraggingMovementHandle, StartedDraggingCorner, StartedDraggingResizeHandle, StartedDraggingRotationHandle));
    }

    private static void Tell(ElementDrag drag, (Action? Element, Action? Movement, Action? Corner, Action? Resize, Action? Rotation) listeners) => (drag switch
    {
        ElementDrag.Element => listeners.Element,
        ElementDrag.MovementHandle => listeners.Movement,
        ElementDrag.Corner => listeners.Corner,
        ElementDrag.ResizeHandle => listeners.Resize,
        ElementDrag.RotationHandle => listeners.Rotation,
        _ => null,
    })?.Invoke();

    private bool IsElementUnder(Vector2 screenPosition) => FindTakeable(screenPosition) is not null;

    /// <summary>Finds the element at a point. The selected one takes precedence, even if another element lies in front of it.</summary>
    private UGCElement? FindTakeable(Vector2 screenPosition)
    {
        var nearest = FindNearest(screenPosition);
        return GetSelectedElement() is { } selected && hits.Exists(hit => elementsByColliders.GetValueOrDefault(hit.Collider) == selected) ? selected : nearest;
    }

    private UGCElement? FindNearest(Vector2 screenPosition)
    {
        CastRay(screenPosition);
        foreach (var hit in hits)
        {
            // Colliders inside an element, such as those of an avatar's body, are skipped; only the elements' own boxes count.
            if (elementsByColliders.TryGetValue(hit.Collider, out var element) || hit.Collider.GetInParents<UGCElement>() is null)
                return element.OrNull();
        }

        return null;
    }

    /// <summary>Finds everything under a point, or nothing outside the page, where elements are not visible.</summary>
    private void CastRay(Vector2 screenPosition)
    {
        if (Guides?.IsOnPage(screenPosition) == false)
            hits.Clear();
        else
            App.Physics.RayCastAll(Camera.ScreenRay(screenPosition), hits);
    }
}
