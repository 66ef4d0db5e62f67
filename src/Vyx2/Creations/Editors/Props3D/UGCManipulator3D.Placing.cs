using System.Numerics;
using Vyx2.Rooms;

namespace Vyx2.Creations;

public sealed partial class UGCManipulator3D
{
    /// <summary>The most lines of sight that are checked for a new prop, so that a full house does not hold up a frame.</summary>
    private const int MostLinesOfSight = 5000;

    private SpaceGrid? spaceGrid;
    private SpaceFinder? spaceFinder;
    private float gridTileSize;
    private List<TileModel> tilesWhereItFits = [];

    private static MyHomeCameraInitialPlacement? HomeCamera => App.Scenes.Find<MyHomeCameraInitialPlacement>();

    private static Vector2 WindowSize => new(App.Screen.Width, App.Screen.Height);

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
                BringIntoView(place);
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

    /// <summary>Mirrors the selected prop, unless there would be no place for it afterwards.</summary>
    public void Flip()
    {
        if (SelectedProp is null || selectedObject is not { } info)
            return;

        info.SetOccupied(false);
        Mirror(info);
        GenerateTilesWhereObjectFits(info);
        if (FindPlacementClosestInWorld(info.Tile?.Center ?? info.GetStickPoint()) is { } place)
        {
            PlaceAt(info, place);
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
        for (var elements = roomViewer.GetElementEnumerator(); elements.MoveNext();)
        {
            if (elements.Current is not RoomProp prop)
                continue;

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
    /// Finds the free place closest to the middle of the view where the new prop neither is hidden by other furniture nor hides any. If there is none,
    /// it may hide others, and at last be hidden.
    /// </summary>
    private TileModel? FindPlacementForNewProp(RoomEditorPropInfo info)
    {
        var point = CalculateScreenPointWherePropShouldBeAdded(info);
        var closestFirst = FreePlaces(tilesWhereItFits).OrderBy(tile => Vector2.DistanceSquared(OnScreen(tile.Center), point)).ToList();
        var inSight = closestFirst.FindAll(tile => !IsHiddenAt(tile, info));
        return inSight.Take(MostLinesOfSight / propInfos.Count).FirstOrDefault(tile => !HidesOthersAt(tile, info)) ?? inSight.FirstOrDefault() ?? closestFirst.FirstOrDefault();
    }

    /// <summary>Whether other furniture stands between the camera and the middle of a prop that is put on this place.</summary>
    private bool IsHiddenAt(TileModel place, RoomEditorPropInfo info) =>
        FindFirstHit(LineOfSight(info, GetPlacementCenter(place.Center, info.TileSize)), other => other != info) is not null;

    /// <summary>Whether a prop that is put on this place stands between the camera and the middle of other furniture.</summary>
    private bool HidesOthersAt(TileModel place, RoomEditorPropInfo info)
    {
        // The prop stays where it is, and the lines of sight are moved the other way.
        var way = GetPlacementCenter(place.Center, info.TileSize) - info.GetStickPoint();
        return propInfos.Values.Any(other => other != info && !other.Prop.Static && IsHit(LineOfSight(other, other.GetStickPoint())));

        bool IsHit(Ray sight) => FindFirstHit(sight with { Origin = sight.Origin - way }, hit => hit == info) is not null;
    }

    /// <summary>The ray to the camera from the middle of a prop whose underside has its middle at the given point.</summary>
    private Ray LineOfSight(RoomEditorPropInfo info, Vector3 underside)
    {
        var middle = underside + new Vector3(0f, info.Bounds.Extents.Y, 0f);
        return new Ray(middle, Maths.Normalise(Camera!.Transform.Position - middle));
    }

    /// <summary>Shows the whole house again if the player is looking at another place, as at the garden.</summary>
    private void BringIntoView(TileModel place)
    {
        if (HomeCamera is { } camera && !camera.FreeOfShop.Contains(OnScreen(place.Center) / WindowSize))
            camera.ShowBesideShop();
    }

    /// <summary>Finds the point for a new prop, so that it appears in the middle of what the shop leaves free.</summary>
    private Vector2 CalculateScreenPointWherePropShouldBeAdded(RoomEditorPropInfo info)
    {
        var middle = HomeCamera?.FreeOfShop.Center ?? new Vector2(0.5f);
        var ray = Camera!.ScreenRay(middle * WindowSize);
        return OnScreen(ray.At(ray.DistanceToPlane(Vector3.Zero, Camera.Transform.Forward)) - info.Bounds.Extents);
    }
}
