/*
 * Turns presses, clicks and calls by id into a selection, and keeps for each prop the squares that
 * it covers. Initialize waits for the room; then the grid is measured before the props, which need
 * it to find their squares. A press on an unselected prop is only stored in pulled, and OnUpdate
 * later selects and drags the prop once the pointer has moved far enough, or drops it on release.
 * Selecting, dragging and placing share selectedObject, propInfos and the occupied flags of the
 * squares.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Physics;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Lets the owner of a home select, drag, flip, add and delete furniture, which stands on free squares of the floor.</summary>
public sealed partial class UGCManipulator3D : ZephraBehaviour
{
    private const float PickingDistance = 2000f;
    private const float SecondsOfSpinner = 0.1f;

    private readonly Dictionary<int, RoomEditorPropInfo> propInfos = [];
    private readonly List<RayHit> hits = [];
    private MyHomeViewer roomViewer = null!;
    private RoomEditorPropInfo? selectedObject;
    /// <summary>
    /// The prop that was pressed but is not yet dragged, with the pointer's position at the press;
    /// null when no press is waiting.
    /// </summary>
    private (RoomEditorPropInfo Info, Vector2 From)? pulled;
    private Func<Vector2, bool>? clickableOutsideOfEditor;
    private int interactableLayerMask;
    private bool initialized;

    public event Action<RoomProp>? PropSelected;

    public event Action<RoomProp>? StartedDragging;

    public event Action? StoppedDragging;

    /// <summary>Raised with the former selection, or with null if nothing was selected.</summary>
    public event Action<RoomProp?>? PropDeselected;

    /// <summary>Raised before the prop is removed.</summary>
    public event Action<RoomProp>? PropDeleted;

    public bool IsAddingPropToScene { get; private set; }

    /// <summary>The camera through which the player sees the room; the main camera, unless another one is set.</summary>
    public Camera? Camera { get; set; }

    /// <summary>Whether to show the free squares while furniture is dragged.</summary>
    public bool ShowGrid { get; set; }

    /// <summary>
    /// Null also when the selected prop is no longer alive, so it can differ from selectedObject.
    /// </summary>
    public RoomProp? SelectedProp => selectedObject?.Prop.OrNull();

    public int SelectedPropId => SelectedProp?.Id ?? -1;

    private static Vector2 PointerPosition => App.Input.Touches.Count > 0 ? App.Input.Touches[0].Position : App.Input.MousePosition;

    public bool HasPropSelected() => SelectedProp is not null;

    public RoomProp? GetRoomPropById(int propId) => roomViewer.GetRoomObjectById(propId) as RoomProp;

    /// <summary>Measures the room as soon as it has loaded.</summary>
    public void Initialize()
    {
        if (roomViewer.RoomLoaded)
            StartInitialize();
        else
            roomViewer.OnRoomLoaded += StartInitialize;
    }

    /// <summary>Starts dragging the prop under the pointer if it is selected. Any other prop is selected, and follows, once the player pulls it.</summary>
    public void MouseDown()
    {
        if (GetPropUnderPointer() is not { } pressed)
            return;

        if (pressed == selectedObject)
        {
            StartDragging(PointerPosition);
            return;
        }

        pulled = (pressed, PointerPosition);
        // The camera is asked to hold still while the press is undecided; FollowPull asks for its
        // controls again if the pointer is released without a pull.
        EventBus.Instance.Publish(new CameraControllerEvent(CameraControllerEventType.DisableControlsRequested));
    }

    public void OnClicked()
    {
        if (GetPropUnderPointer() is { } clicked && clicked != selectedObject)
            Select(clicked);
        else
            Deselect();
    }

    public void Deselect()
    {
        // Must come before the selection is cleared, because StopDragging occupies the squares of
        // selectedObject again.
        StopDragging();
        var former = SelectedProp;
        selectedObject = null;
        PropDeselected?.Invoke(former);
    }

    public void SelectProp(int propId)
    {
        if (propInfos.TryGetValue(propId, out var info) && info.Prop.IsAlive())
            Select(info);
    }

    public void DeleteProp(int propId)
    {
        if (!propInfos.Remove(propId, out var info))
            return;

        // StopDragging occupies the prop's squares again, so they are freed only after it. The
        // selection is cleared after PropDeleted, so that handlers can still read it, and is
        // compared again because a handler may have changed it.
        if (selectedObject == info)
            StopDragging();
        PropDeleted?.Invoke(info.Prop);
        info.SetOccupied(false);
        if (selectedObject == info)
            selectedObject = null;
        roomViewer.RemoveElement(info.Prop);
    }

    public void RemoveAllElements()
    {
        Deselect();
        foreach (var id in propInfos.Keys.ToList())
            DeleteProp(id);
    }

    protected override void OnAwake()
    {
        roomViewer = this.Get<MyHomeViewer>()!;
        gridTileSize = ConfigProvider.Instance.MyHomeConfig.GridSize;
        gridParent = new SceneObject("Grid", Transform);
        var room = RoomConfig.Instance;
        // One bit for each layer: layers 8 and 9, for example, would give 256 + 512 = 768.
        interactableLayerMask = (1 << room.DynamicLayer) | (1 << room.StaticLayer) | (1 << room.DynamicNonInteractableLayer);
    }

    protected override void OnStart() => Camera ??= App.Stage.MainCamera;

    protected override void OnEnabled()
    {
        gridParent.SetActive(true);
        // The former test is kept and put back in OnDisabled. Its replacement ignores the point it
        // is given and asks what lies under the pointer.
        clickableOutsideOfEditor = App.Events.IsClickableInWorld;
        App.Events.IsClickableInWorld = _ => GetPropUnderPointer() is not null;
    }

    protected override void OnDisabled()
    {
        StopDragging();
        gridParent.SetActive(false);
        selectedObject = null;
        App.Events.IsClickableInWorld = clickableOutsideOfEditor;
    }

    protected override void OnUpdate()
    {
        if (IsDragging && Camera.IsAlive())
            Drag();
        else if (pulled is var (info, from))
            FollowPull(info, from);
    }

    protected override void OnDestroyed() => roomViewer.OnRoomLoaded -= StartInitialize;

    private void FollowPull(RoomEditorPropInfo info, Vector2 from)
    {
        if (!IsHeld)
        {
            pulled = null;
            EventBus.Instance.Publish(new CameraControllerEvent(CameraControllerEventType.EnableControlsRequested));
        }
        else if (Vector2.Distance(from, PointerPosition) > App.Events.DragThreshold && info.Prop.IsAlive())
        {
            pulled = null;
            Select(info);
            // The grip is where the press began, not where the pointer is now. With a threshold of
            // 10 and a pointer 12 away, the prop catches up with the whole 12, as far as the
            // squares allow.
            StartDragging(from);
        }
    }

    private void Select(RoomEditorPropInfo info)
    {
        StopDragging();
        selectedObject = info;
        PropSelected?.Invoke(info.Prop);
    }

    private void StartInitialize()
    {
        // Initialize may have subscribed more than once; this removes one subscription, and the
        // flag keeps a repeated call from measuring again.
        roomViewer.OnRoomLoaded -= StartInitialize;
        if (initialized)
            return;

        initialized = true;
        MeasureRoom().Detach("The room of a home could not be measured");
    }

    /// <summary>Measures the room. The squares are known at once; the short spinner only blocks clicks that would come too early.</summary>
    private async Task MeasureRoom()
    {
        ResetGrid();
        GeneratePropInfos();
        var spinner = await Managers.ViewManager.OpenSpinner(nameof(UIConfig.FixedLayers.Front), Lifetime);
        try
        {
            await App.Loop.Seconds(SecondsOfSpinner, Lifetime);
        }
        finally
        {
            // Runs also when the wait is cancelled through Lifetime, so the spinner does not go on
            // blocking clicks.
            spinner.OrNull()?.Close();
        }
    }

    private RoomEditorPropInfo? GetPropUnderPointer()
    {
        if (!Camera.IsAlive() || App.Events.IsOverUI())
            return null;

        hits.Clear();
        App.Physics.RayCastAll(Camera.ScreenRay(PointerPosition), hits, PickingDistance, interactableLayerMask);
        RoomEditorPropInfo? nearest = null;
        var least = float.PositiveInfinity;
        // The hits are not assumed to be sorted by distance. Static props are skipped and do not
        // shield what is behind them: with a static one at 3 and others at 5 and 7, the one at 5
        // is returned.
        foreach (var hit in hits)
        {
            if (hit.Distance < least && propInfos.TryGetValue(roomViewer.GetRoomObjectIdByCollider(hit.Collider), out var info) && !info.Prop.Static)
                (nearest, least) = (info, hit.Distance);
        }

        return nearest;
    }
}
