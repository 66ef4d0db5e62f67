using System.Numerics;
using Vyx2.Rooms;

namespace Vyx2.Creations;

public sealed partial class UGCManipulator3D
{
    /// <summary>How much worse it is that a new prop is hidden than that it hides another one.</summary>
    private const float BeingHidden = 2f;

    /// <summary>The part of a new prop that must be in view.</summary>
    private const float LeastInView = 0.95f;

    private SpaceGrid? spaceGrid;
    private SpaceFinder? spaceFinder;
    private float gridTileSize;
    private List<TileModel> tilesWhereItFits = [];

    private static MyHomeCameraInitialPlacement? HomeCamera => App.Scenes.Find<MyHomeCameraInitialPlacement>();

    private static Vector2 WindowSize => new(App.Screen.Width, App.Screen.Height);

    /// <summary>The part of the screen that the shop leaves free.</summary>
    private static Rect View => HomeCamera is { FreeOfShop: var free } ? new Rect(free.Min * WindowSize, free.Size * WindowSize) : new Rect(Vector2.Zero, WindowSize);

    private static IEnumerable<TileModel> FreePlaces(IEnumerable<TileModel> tiles) => tiles.Where(tile => tile is { Type: ConnectedTileType.Placement, Occupied: false });

    /// <summary>Clears the selection and measures all props again. Call it after the props have been replaced.</summary>
    public void Refresh()
    {
        selectedObject = null;
        propInfos.Clear();
        if (spaceGrid is null)
            return;

        spaceGrid.SetAllTilesOccupation(false);
        KeepWaysFree();
        GeneratePropInfos();
    }

    /// <summary>Measures the floor again. Call it after the room has changed.</summary>
    public void ResetGrid()
    {
        spaceGrid = new SpaceGrid(roomViewer.RoomScene ?? App.Scenes.Active, gridTileSize);
        spaceFinder = new SpaceFinder(spaceGrid);
        KeepWaysFree();
    }

    /// <summary>Adds a prop; returns null if no free place is large enough.</summary>
    public async Task<RoomProp?> AddProp(string assetName, CancellationToken token)
    {
        IsAddingPropToScene = true;
        try
        {
            var prop = await roomViewer.AddProp(assetName, token);
            prop.Model!.Static = false;

            // A piece that the player has begun to drag meanwhile is put down, or its squares would stay free.
            StopDragging();
            var info = selectedObject = GeneratePropInfo(prop);
            GenerateTilesWhereObjectFits(info);
            if (FindPlacementForNewProp(info) is { } place)
            {
                PlaceAt(info, place);
                info.SetOccupied(true);
                BringIntoView(info);
                return prop;
            }

            propInfos.Remove(prop.Id);
            roomViewer.RemoveElement(prop);
            selectedObject = null;
            PropDeselected?.Invoke(prop);
            return null;
        }
        finally
        {
            IsAddingPropToScene = false;
        }
    }

    /// <summary>Mirrors the selected prop, unless there would be no place for it afterwards. Mirrored twice, it stands where it stood.</summary>
    public void Flip()
    {
        if (SelectedProp is null || selectedObject is not { } info)
            return;

        info.SetOccupied(false);
        var here = info.Tile;
        Mirror(info);
        GenerateTilesWhereObjectFits(info);
        if (FindPlacementClosestInWorld((info.TileBeforeFlip ?? here)?.Center ?? info.GetStickPoint()) is { } place)
        {
            PlaceAt(info, place);
            info.TileBeforeFlip = here;
        }
        else
        {
            Mirror(info);
            GenerateTilesWhereObjectFits(info);
        }

        if (IsDragging)
            GenerateGrid();
        else
            info.SetOccupied(true);
    }

    public Vector3 GetPlacementCenter(Vector3 firstTile, IntVector2 sizeInTiles) =>
        firstTile + new Vector3(gridTileSize * (sizeInTiles.X - 1) / 2f, 0f, gridTileSize * (sizeInTiles.Y - 1) / 2f);

    public Vector3 GetFirstTilePos(Vector3 placementCenter, IntVector2 sizeInTiles) =>
        placementCenter - new Vector3(gridTileSize * (sizeInTiles.X - 1) / 2f, 0f, gridTileSize * (sizeInTiles.Y - 1) / 2f);

    private void Mirror(RoomEditorPropInfo info)
    {
        var transform = info.Prop.Transform;
        FurniturePlacement.Turn(transform, isMirrored: transform.LocalScale.X > 0f);
        info.Measure(gridTileSize);
    }

    private RoomEditorPropInfo GeneratePropInfo(RoomProp prop)
    {
        var info = propInfos[prop.Id] = new RoomEditorPropInfo(prop);
        info.Measure(gridTileSize);
        return info;
    }

    private void GeneratePropInfos()
    {
        foreach (var prop in roomViewer.AllElements().OfType<RoomProp>())
        {
            var info = GeneratePropInfo(prop);
            GenerateTilesWhereObjectFits(info);
            var half = gridTileSize / 2f;
            info.Tile = FindPlacementClosestInWorld(info.Bounds.Min + new Vector3(half, 0f, half));
            if (!prop.Static)
                info.SetOccupied(true);
        }
    }

    /// <summary>Marks the squares under the room's own props, such as its door, as occupied, so that no furniture can be put there.</summary>
    private void KeepWaysFree()
    {
        foreach (var prop in roomViewer.GetAllProps().Where(prop => prop.IsAlive() && prop.Transform.Parent != Transform))
        {
            var box = prop.GetBounds();
            foreach (var tile in spaceGrid!.AllTiles)
            {
                var distance = Vector3.Abs(tile.Center - box.Center) - box.Extents;
                tile.Occupied |= distance.X < gridTileSize / 2f && distance.Z < gridTileSize / 2f;
            }
        }
    }

    private void GenerateTilesWhereObjectFits(RoomEditorPropInfo info) =>
        tilesWhereItFits = spaceFinder?.FindAllAvailableTiles(info.TileSize.X, info.TileSize.Y, info.Bounds.Size.Y) ?? [];

    private void PlaceAt(RoomEditorPropInfo info, TileModel place)
    {
        info.Tile = place;
        roomViewer.MoveProp(info.Prop.Id, GetPlacementCenter(place.Center, info.TileSize) + info.StickPointOffset);
    }

    private TileModel? FindPlacementClosestInWorld(Vector3 point) => FreePlaces(tilesWhereItFits).MinBy(tile => Vector3.DistanceSquared(tile.Center, point));

    private TileModel? FindPlacementClosestOnScreen(Vector2 point) => FreePlaces(tilesWhereItFits).MinBy(tile => Vector2.DistanceSquared(OnScreen(tile.Center), point));

    /// <summary>
    /// Finds the free place where the new prop and other furniture hide the least of each other. Of several such places, it takes the one closest to
    /// the middle of the view.
    /// </summary>
    private TileModel? FindPlacementForNewProp(RoomEditorPropInfo info)
    {
        var point = CalculateScreenPointWherePropShouldBeAdded(info);

        // While the new one has loaded, unsaved furnishing may have begun to replace the others.
        var others = propInfos.Values.Where(other => other != info && other.Prop is { Static: false } prop && prop.IsAlive()).Select(other => SeenAt(other, other.GetStickPoint())).ToList();
        return FreePlaces(tilesWhereItFits).MinBy(tile => (HiddenAt(tile), Vector2.DistanceSquared(OnScreen(tile.Center), point)));

        float HiddenAt(TileModel tile)
        {
            var (seen, distance) = SeenAt(info, GetPlacementCenter(tile.Center, info.TileSize));
            var hidden = others.Sum(other => other.Distance < distance ? BeingHidden * PartOf(seen, other.Seen) : PartOf(other.Seen, seen));

            // Rounded, so that the distance decides between places that are equally good.
            return MathF.Round(hidden + BeingHidden * (1f - PartOf(seen, View)), 2);
        }
    }

    /// <summary>How much of an area another one covers, from 0 to 1.</summary>
    private static float PartOf(Rect area, Rect cover)
    {
        var shared = area.Intersect(cover);
        return shared.Width * shared.Height / (area.Width * area.Height);
    }

    /// <summary>The part of the screen that a prop covers when its underside has its middle at the given point, and the distance of that point.</summary>
    private (Rect Seen, float Distance) SeenAt(RoomEditorPropInfo info, Vector3 underside)
    {
        var (min, max) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        for (var corner = 0; corner < 8; corner++)
        {
            var seen = OnScreen(underside + info.Bounds.Size * new Vector3((corner & 1) - 0.5f, corner >> 1 & 1, (corner >> 2) - 0.5f));
            (min, max) = (Vector2.Min(min, seen), Vector2.Max(max, seen));
        }

        return (new Rect(min, max - min), Camera!.WorldToScreen(underside).Z);
    }

    /// <summary>Shows the whole house again if the prop is out of sight, unless the player is pulling it to the place that he is looking at.</summary>
    private void BringIntoView(RoomEditorPropInfo info)
    {
        if (!IsHeld && PartOf(SeenAt(info, info.GetStickPoint()).Seen, View) < LeastInView)
            HomeCamera?.ShowBesideShop();
    }

    /// <summary>Finds the point for a new prop, so that it appears in the middle of what the shop leaves free.</summary>
    private Vector2 CalculateScreenPointWherePropShouldBeAdded(RoomEditorPropInfo info)
    {
        var ray = Camera!.ScreenRay(View.Center);
        return OnScreen(ray.At(ray.DistanceToPlane(Vector3.Zero, Camera.Transform.Forward)) - info.Bounds.Extents);
    }
}
