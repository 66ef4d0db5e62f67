using System.Numerics;
using Engine.Drawing;
using Vyx2.Core;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>The frame around the selected element, with grips for scaling and rows of buttons beside it.</summary>
public sealed partial class UGCSelection : ZephraBehaviour
{
    /// <summary>Distance of the frame from the near end of the camera's view.</summary>
    private const float DistaceFromCameraPlane = 0.03f;

    /// <summary>Size of a button, as a share of half the window's shorter side.</summary>
    private const float UiSize = 0.118f;

    private const float SideSize = 0.7f;

    private FrameLines selectionLines = null!;
    private FrameLines hoverLines = null!;
    private readonly SceneObject[] selectionCorners = new SceneObject[4];
    private readonly SceneObject[] resizeHandles = new SceneObject[2];
    private Vector3 handlesOffset;
    private float gripScale = 1f;
    private bool hasStarted;
    private bool selectionVisible;
    private UGCElement? selectedElement;

    /// <summary>Raised for each button when the frame starts.</summary>
    public event Action<UGCSelectionHandle>? OnHandleCreated;

    /// <summary>Raised when a button switches a mode on or off. Subscribe before the frame starts; later subscribers are ignored.</summary>
    public event Action<SelectionHandleSwitchType, bool>? OnSwitch;

    public event Action<SceneObject>? OnCornerManipulatorMouseDown;

    public event Action<SceneObject>? OnEdgeManipulatorMouseDown;

    /// <summary>Raised when the selected element was moved, turned or scaled.</summary>
    public event Action? SelectionTransformUpdated;

    /// <summary>The editor's camera; the editor sets it before the frame starts.</summary>
    [NotAuthored]
    public Camera Camera { get; set; } = null!;

    public CameraControllerBase CameraController { get; set; } = null!;

    public Transform UiParent { get; set; } = null!;

    public Template SelectionLineTemplate { get; set; } = null!;

    public bool HasCornerManipulators { get; set; }

    public Template? SelectionCornerTemplate { get; set; }

    public Template? SelectionSideTemplate { get; set; }

    public UGCSelectionModel UGCSelectionModel { get; } = new();

    /// <summary>Whether to show the grips at corners and sides.</summary>
    public bool ScalingEnabled { get; set; } = true;

    public UGCElement? GetSelectedElement() => selectedElement.OrNull();

    public IReadOnlyList<SceneObject>? GetSelectionCorners() => HasCornerManipulators ? selectionCorners : null;

    public void SetSelection(UGCElement? element)
    {
        if (element != selectedElement)
        {
            (GetSelectedElement() as IUGCSelectable)?.OnDeselected();
            allButtons.ForEach(button => button.OnNewTargetSet(element));
        }

        selectedElement = element;
        (element as IUGCSelectable)?.OnSelected();
        if (hasStarted)
            Refresh();
    }

    public void ClearSelection()
    {
        (GetSelectedElement() as IUGCSelectable)?.OnDeselected();
        selectedElement = null;
        SetSelectionVisibility(false);
    }

    protected override void OnStart()
    {
        selectionLines = new FrameLines(Enumerable.Range(0, 4).Select(_ => Add(SelectionLineTemplate, UiParent)));
        hoverLines = new FrameLines(Enumerable.Range(0, 4).Select(_ => Add(SelectionLineTemplate)));
        if (HasCornerManipulators)
            CreateGrips();
        CreateButtons();

        Camera.Mask |= 1 << App.Layers.Number(LayerNames.VYX2_GENERIC_6);
        handlesOffset = Camera.Transform.Forward * 0.001f;
        CameraController.OnCameraUpdated += Refresh;
        UGCSelectionModel.ModelUpdated += UpdateSelection;
        if (HasButtonHandles)
            UGCSelectionHandles.Open(allButtons);
        hasStarted = true;
        Refresh();
    }

    protected override void OnDisabled() => ClearSelection();

    /// <summary>Moves the lines around the selected element when all code that moves the element has run, so that they never lag behind.</summary>
    protected override void OnLateUpdate()
    {
        if (GetSelectedElement() is not { } element)
            return;

        if (element.HasChanged)
        {
            element.UpdateModelTransform();
            SelectionTransformUpdated?.Invoke();
            UpdateSelection();
        }

        element.HasChanged = false;
    }

    protected override void OnDestroyed()
    {
        if (CameraController.IsAlive())
            CameraController.OnCameraUpdated -= Refresh;
        UGCSelectionModel.ModelUpdated -= UpdateSelection;
        foreach (var handle in allButtons.OfType<ISelectionHandleSwitch>())
            handle.Switched -= OnSwitch;
    }
}
