using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>Edits flat creations, whose elements lie freely before the camera: joins the frame round the chosen element with what moves it.</summary>
public abstract class UGCElementsEditor : UGCEditor
{
    private static readonly StaticState<UGCElementsEditor?> Current = new(() => null);

    private bool autoSavedBeforeDrag;

    /// <summary>The editor that is open.</summary>
    public static UGCElementsEditor? EditorInstance
    {
        get => Current.Value.OrNull();
        protected set => Current.Value = value;
    }

    public UGCSelection Selection { get; set; } = null!;

    public UGCManipulator2D Manipulator { get; set; } = null!;

    protected CameraControllerBase? CameraController { get; set; }

    public abstract void SetSelection(UGCElement element);

    public abstract void DeleteElement(UGCElement element);

    public virtual void Deselect() => Manipulator.Deselect();

    public virtual void MoveSelectedForward() => Manipulator.MoveForward();

    public virtual void MoveSelectedBack() => Manipulator.MoveBack();

    public void DeleteSelected()
    {
        if (Manipulator.GetSelectedElement() is { } element)
            DeleteElement(element);
    }

    public void OnMouseDownOnMovementButton() => Manipulator.OnMouseDownOnMovementButton();

    public void OnMouseDownOnRotationButton() => Manipulator.OnMouseDownOnRotationButton();

    protected override void OnAwake()
    {
        base.OnAwake();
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

    protected override void OnDestroyed()
    {
        Selection.OnCornerManipulatorMouseDown -= Manipulator.OnMouseDownOnScaleCorner;
        Selection.OnEdgeManipulatorMouseDown -= Manipulator.OnMouseDownOnSizeEdge;
        base.OnDestroyed();
    }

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
