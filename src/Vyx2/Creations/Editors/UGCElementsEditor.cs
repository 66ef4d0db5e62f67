using System.Numerics;
using Engine.Input;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>Edits flat creations, whose elements lie freely before the camera: joins the frame round the chosen element with what moves it.</summary>
public abstract class UGCElementsEditor : UGCEditor
{
    private static readonly StaticState<List<UGCElementsEditor>> Open = new(() => []);

    private bool autoSavedBeforeDrag;

    /// <summary>The editor that was opened last: the wardrobe brings its own, and may stand over another one.</summary>
    public static UGCElementsEditor? EditorInstance => FindOpen<UGCElementsEditor>();

    public UGCSelection Selection { get; set; } = null!;

    public UGCManipulator2D Manipulator { get; set; } = null!;

    /// <summary>Whether the player can delete nothing, since a list beside the page names what lies on it.</summary>
    [NotAuthored]
    public bool KeepsElements { get; set; }

    protected CameraControllerBase? CameraController { get; set; }

    /// <summary>What belongs to the selected element and must not be hidden by its tools.</summary>
    public virtual Vector3? PlaceToKeepFree => null;

    public abstract void SetSelection(UGCElement element);

    public abstract void DeleteElement(UGCElement element);

    public virtual void Deselect() => Manipulator.Deselect();

    public virtual void MoveSelectedForward() => Manipulator.MoveForward();

    public virtual void MoveSelectedBack() => Manipulator.MoveBack();

    /// <summary>A background only gives way to another one.</summary>
    public void DeleteSelected()
    {
        if (!KeepsElements && Manipulator.GetSelectedElement() is { Static: false } element)
            DeleteElement(element);
    }

    public void OnMouseDownOnMovementButton() => Manipulator.OnMouseDownOnMovementButton();

    public void OnMouseDownOnRotationButton() => Manipulator.OnMouseDownOnRotationButton();

    /// <summary>Puts a new element before all others, where it hides none of them if there is room.</summary>
    protected void AddElementInFront(UGCElement element)
    {
        var (camera, page) = (Manipulator.Camera, Selection.PageSize);
        var (right, up) = (camera.Transform.Right, camera.Transform.Up);
        List<Vector2> taken = [];
        for (var others = GetElementEnumerator(); others.MoveNext();)
        {
            if (others.Current is not { HasFrame: true, Active: true } other || other == element || !other.IsAlive())
                continue;

            var (center, toFace) = (other.GetGlobalCenter() - Selection.PageCenter, other.Transform.Up * (other.GetGlobalSize().Y / 3f));
            taken.AddRange([OnPage(center), OnPage(center + toFace), OnPage(center - toFace)]);
        }

        var size = Vector3.Abs(element.GetGlobalSize()).AsVector2() / page;
        var room = Vector2.Max(Vector2.Zero, (Vector2.One - size) / 2f);

        // People stand beside each other, and nobody hangs in the air.
        var place = FreePlace.Find(taken, element is AvatarElement ? room with { Y = 0f } : room) * page;
        Manipulator.AddElementInFront(element, camera.WorldToViewport(Selection.PageCenter + right * place.X + up * place.Y));

        Vector2 OnPage(Vector3 point) => new Vector2(Vector3.Dot(point, right), Vector3.Dot(point, up)) / page;
    }

    protected static T? FindOpen<T>()
        where T : UGCElementsEditor => Open.Value.OfType<T>().LastOrDefault(editor => editor.IsAlive());

    protected override void OnAwake()
    {
        base.OnAwake();
        Open.Value.Add(this);
        Selection.Camera = Camera;
        Selection.OnCornerManipulatorMouseDown += Manipulator.OnMouseDownOnScaleCorner;
        Selection.OnEdgeManipulatorMouseDown += Manipulator.OnMouseDownOnSizeEdge;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Manipulator.ClickedOnElement += SetSelection;
        Manipulator.ClickedOnNothing += Deselect;
        Manipulator.StartedDraggingElement += OnDragStarted;
        Manipulator.StartedDraggingCorner += OnDragStarted;
        Manipulator.StartedDraggingRotationHandle += OnDragStarted;
        Manipulator.StartedDraggingResizeHandle += OnDragStarted;
        Manipulator.StartedDraggingMovementHandle += OnDragStarted;
        Manipulator.StoppedDraggingElement += OnDragStopped;
        Manipulator.StoppedDraggingCorner += OnDragStopped;
        Manipulator.StoppedDraggingRotationHandle += OnDragStopped;
        Manipulator.StoppedDraggingResizeHandle += OnDragStopped;
        Manipulator.StoppedDraggingMovementHandle += OnDragStopped;
        Selection.Enabled = true;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Manipulator.ClickedOnElement -= SetSelection;
        Manipulator.ClickedOnNothing -= Deselect;
        Manipulator.StartedDraggingElement -= OnDragStarted;
        Manipulator.StartedDraggingCorner -= OnDragStarted;
        Manipulator.StartedDraggingRotationHandle -= OnDragStarted;
        Manipulator.StartedDraggingResizeHandle -= OnDragStarted;
        Manipulator.StartedDraggingMovementHandle -= OnDragStarted;
        Manipulator.StoppedDraggingElement -= OnDragStopped;
        Manipulator.StoppedDraggingCorner -= OnDragStopped;
        Manipulator.StoppedDraggingRotationHandle -= OnDragStopped;
        Manipulator.StoppedDraggingResizeHandle -= OnDragStopped;
        Manipulator.StoppedDraggingMovementHandle -= OnDragStopped;
        Selection.Enabled = false;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Managers.UIManager.IsInputFieldSelected || App.Events.IsVeiled)
            return;

        // Who has just typed means a letter with Backspace.
        if (App.Input.WasKeyPressed(Key.Delete) || (App.Input.WasKeyPressed(Key.Backspace) && !HoldsText(Manipulator.GetSelectedElement())))
            DeleteSelected();
    }

    protected override void OnDestroyed()
    {
        Open.Value.Remove(this);
        Selection.OnCornerManipulatorMouseDown -= Manipulator.OnMouseDownOnScaleCorner;
        Selection.OnEdgeManipulatorMouseDown -= Manipulator.OnMouseDownOnSizeEdge;
        base.OnDestroyed();
    }

    private static bool HoldsText(UGCElement? element) =>
        element?.GetModel() is ITextContainingElementModel model && Array.Exists(model.GetTexts(), text => !string.IsNullOrEmpty(text));

    private void OnDragStarted()
    {
        autoSavedBeforeDrag = AutoSaveEnabled;
        DisableAutoSave();
        SetCameraMoves(false);
    }

    private void OnDragStopped()
    {
        if (autoSavedBeforeDrag)
            EnableAutoSave();
        SetCameraMoves(true);
    }

    private void SetCameraMoves(bool value)
    {
        CameraController?.PanningEnabled = value;
        CameraController?.ZoomingEnabled = value;
    }
}
