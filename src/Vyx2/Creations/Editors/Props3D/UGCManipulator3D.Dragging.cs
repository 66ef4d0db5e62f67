/*
 * Moves the selected prop from square to square while the pointer is held. StartDragging frees the
 * prop's own squares, lists the places where it fits and draws them. Drag, called from OnUpdate,
 * turns the pointer into a square for the prop's lowest corner, and StopDragging occupies the
 * squares where the prop ended. In between those squares count as free, so StopDragging has to run
 * while selectedObject still refers to the prop.
 */
using System.Numerics;
using Engine.Drawing;
using Vyx2.Rooms;

namespace Vyx2.Creations;

public sealed partial class UGCManipulator3D
{
    private const float TileAboveFloor = 0.01f;

    private static readonly Color Taken = Color.FromBytes(0xE0, 0x56, 0x6C);

    private SceneObject gridParent = null!;
    private Vector2 draggingMouseOffset;
    public bool IsDragging { get; private set; }

    /// <summary>The template for a visible square of the grid.</summary>
    public SceneObject Tile { get; set; } = null!;

    /// <summary>
    /// A second finger ends the hold, even while the first stays down.
    /// </summary>
    private static bool IsHeld => App.Input.Touches.Count <= 1 && (App.Input.IsButtonDown(0) || App.Input.Touches.Count == 1);

    /// <summary>Selects a prop. If the pointer is pressed, the prop's middle jumps to it and follows it.</summary>
    public void TakeHold(int propId)
    {
        SelectProp(propId);
        if (SelectedProp is not null && IsHeld)
            StartDragging(OnScreen(selectedObject!.GetStickPoint()));
    }

    private Vector2 OnScreen(Vector3 point)
    {
        var seen = Camera!.WorldToScreen(point);
        return new Vector2(seen.X, seen.Y);
    }

    /// <param name="grip">The point on the screen at which the prop is held.</param>
    private void StartDragging(Vector2 grip)
    {
        var info = selectedObject!;
        IsDragging = true;
        // A placement is named by its square with the lowest x and z, so the offset runs from that
        // square to the grip. For a prop 3 squares wide, that square lies one square from the
        // middle along x. Drag subtracts the offset from the pointer to get the square's point on
        // the screen.
        draggingMouseOffset = grip - OnScreen(GetFirstTilePos(info.GetStickPoint(), info.TileSize));
        info.SetOccupied(false);
        GenerateTilesWhereObjectFits(info);
        GenerateGrid();
        StartedDragging?.Invoke(info.Prop);
    }

    private void Drag()
    {
        if (!IsHeld || SelectedProp is null)
        {
            StopDragging();
            return;
        }

        var point = PointerPosition - draggingMouseOffset;
        // If the ray hits no square, the free one nearest on the screen is taken. An unchanged
        // square is skipped, since setting Tile would clear TileBeforeFlip.
        if ((TileUnder(point) ?? FindPlacementClosestOnScreen(point)) is { } place && place != selectedObject!.Tile)
            PlaceAt(selectedObject, place);
    }

    private void StopDragging()
    {
        if (!IsDragging)
            return;

        IsDragging = false;
        selectedObject?.SetOccupied(true);
        RemoveGrid();
        StoppedDragging?.Invoke();
    }

    private TileModel? TileUnder(Vector2 point) =>
        ShowGrid && App.Physics.RayCast(Camera!.ScreenRay(point), out var hit, PickingDistance, 1 << RoomConfig.Instance.GridLayer)
            ? hit.Collider.GetInParents<PlacementTile>()?.Model
            : null;

    private void GenerateGrid()
    {
        RemoveGrid();
        if (!ShowGrid)
            return;

        // Display squares are drawn, but the ray of TileUnder passes through them.
        foreach (var place in tilesWhereItFits)
            ShowTile(place, canBeHit: place.Type != ConnectedTileType.Display);

        // Squares that other props cover are marked, so that the player sees why a prop cannot be put there.
        foreach (var taken in propInfos.Values.Where(info => info != selectedObject && !info.Prop.Static).SelectMany(info => info.Tiles))
            ShowTile(taken, canBeHit: false).GetInChildren<SpriteRenderer>()!.Color = Taken;
    }

    private SceneObject ShowTile(TileModel place, bool canBeHit)
    {
        var tile = Tile.Instantiate(gridParent.Transform);
        tile.Transform.LocalScale = new Vector3(gridTileSize);
        tile.Transform.Position = place.Center - TileAboveFloor * Camera!.Transform.Forward;
        RoomContentUtil.SetLayerToSelfAndChildren(tile, RoomConfig.Instance.GridLayer);
        tile.Get<PlacementTile>()!.Model = place;
        tile.GetInChildren<Engine.Physics.Collider>()?.Enabled = canBeHit;
        return tile;
    }

    private void RemoveGrid()
    {
        foreach (var tile in gridParent.Transform.Children.ToArray())
            tile.SceneObject.Destroy();
    }
}
