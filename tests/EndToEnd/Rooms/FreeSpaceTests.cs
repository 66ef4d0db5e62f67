/*
 * Builds small rooms from box colliders and checks the free height found above each grid cell and
 * the places where furniture fits. Box adds a collider to the active scene, SpaceGrid reads that
 * scene in cells of 1 unit, and SpaceFinder searches the grid, so the boxes have to exist first.
 */
using System.Numerics;
using Engine;
using Engine.Navigation;
using Engine.Physics;
using Vyx2;
using Vyx2.Rooms;

namespace EndToEnd.Rooms;

public sealed class FreeSpaceTests : IDisposable
{
    private readonly Runtime runtime = new(new RuntimeOptions().WithGameNames());

    public void Dispose() => runtime.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_cell_has_a_gap_above_each_floor_that_has_room(bool hasSurface)
    {
        Box(new Vector3(-2f, -0.2f, -1f), new Vector3(2f, 0f, 1f));
        Box(new Vector3(-2f, 1.8f, 0f), new Vector3(-1f, 2f, 1f));
        Box(new Vector3(-1f, 0f, 0f), new Vector3(0f, 1f, 1f));
        Box(new Vector3(0f, 0f, 0f), new Vector3(1f, 3f, 1f)).Tag = "no-stuff-on-top";
        // The area covers x from -2 to 2 and z from -1 to 1, the same as the floor, so both cases
        // must give the same gaps.
        if (hasSurface)
            new SceneObject().AddComponent<NavigationSurface>().Area = new Rect(-2f, -1f, 4f, 2f);

        var grid = new SpaceGrid(App.Scenes.Active, 1f);

        // The shelf from 1.8 to 2 splits the cell: one gap from the floor to its underside, one
        // from its top upwards. A gap with nothing above it ends at 1000000.
        Assert.Equal([(0f, 1.8f), (2f, 1000000f)], GapsAt(-1.5f));
        Assert.Equal([(1f, 1000000f)], GapsAt(-0.5f));
        // A cell without usable room gives an empty list, while an index outside the grid gives
        // null.
        Assert.Empty(GapsAt(0.5f));
        Assert.Null(grid.GetTiles(-1, 0));
        Assert.Null(grid.GetTiles(grid.GridSize.X, 0));

        IEnumerable<(float, float)> GapsAt(float x) => grid.GetSpaces(new Vector3(x, 0f, 0.5f))!.Select(gap => (MathF.Round(gap.Start, 3), MathF.Round(gap.End, 3)));
    }

    [Theory]
    [InlineData(0.005f, 3)]
    [InlineData(0.02f, 2)]
    public void Furniture_stands_across_a_step_only_where_it_is_tiny(float step, int places)
    {
        Box(new Vector3(-2f, -0.2f, -1f), new Vector3(0f, 0f, 1f));
        Box(new Vector3(0f, -0.2f, -1f), new Vector3(2f, step, 1f));

        var tiles = new SpaceFinder(new SpaceGrid(App.Scenes.Active, 1f)).FindAllAvailableTiles(2, 2, 1f);

        // The floor has 4 x 2 = 8 cells. A 2 x 2 piece fits at three positions along x, and the
        // middle one straddles the step, so it drops out at 0.02 but not at 0.005.
        Assert.Equal((8, places), (tiles.Count, tiles.Count(tile => tile.Type == ConnectedTileType.Placement)));
    }

    [Fact]
    public void Furniture_keeps_off_what_is_occupied_or_too_low()
    {
        Box(new Vector3(-2f, -0.2f, -1f), new Vector3(2f, 0f, 1f));
        Box(new Vector3(1f, 1f, 0f), new Vector3(2f, 1.2f, 1f));
        var grid = new SpaceGrid(App.Scenes.Active, 1f);
        grid.GetTiles(0, 1)![0].Occupied = true;

        var tiles = new SpaceFinder(grid).FindAllAvailableTiles(2, 2, 1.5f);

        // One corner cell is occupied and the opposite one has 1 unit of height where 1.5 is
        // needed. Their free neighbours at z = -0.5 are left out too, since no 2 x 2 piece could
        // cover them.
        Assert.Equal([(-0.5f, -0.5f), (-0.5f, 0.5f), (0.5f, -0.5f), (0.5f, 0.5f)], tiles.Select(tile => (tile.Center.X, tile.Center.Z)));
    }

    private static SceneObject Box(Vector3 min, Vector3 max)
    {
        // The layer marks the box as part of the static room.
        var box = new SceneObject { Layer = RoomConfig.Instance.StaticLayer }.AddComponent<BoxCollider>();
        (box.Center, box.Size) = ((min + max) / 2f, max - min);
        return box.SceneObject;
    }
}
