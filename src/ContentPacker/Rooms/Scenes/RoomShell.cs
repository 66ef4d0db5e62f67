/*
 * Turns a room's source and its map into the JSON nodes of the scene's shell. Build lists an
 * optional sky and backdrop first, then three parent nodes for ground, edges and walls, which are
 * there even when they hold nothing. Ground and edges follow the areas, borders and corners that
 * the map reports. Strips and their corners are looked up among the floors, the backdrop and wall
 * pieces among the walls. Nodes are put together with Tree's chained methods, and a mistake in the
 * source is thrown at the value that caused it.
 */
using System.Numerics;
using Engine;
using Newtonsoft.Json.Linq;

namespace ContentPacker.Rooms;

/// <summary>Builds the empty room: sky, backdrop, ground, edges and walls.</summary>
internal sealed class RoomShell(SourceValue room, RoomMap map, RoomSources floors, RoomSources walls)
{
    private const string NoFloorTag = "no-stuff-on-top";
    private const string CornerEnding = "_corner";
    private const float Thickness = 0.2f;
    private const float IndoorHeight = 3f;
    private const float OutdoorHeight = 5f;

    /// <summary>
    /// Each kind of edge is sorted this much nearer to the camera than the one before, which is more than any distance within a room.
    /// </summary>
    private const float EdgeRank = 400f;

    /// <summary>
    /// A room with a backdrop counts as outdoors, which raises the colliders of its walls from 3 to
    /// 5.
    /// </summary>
    public float WallHeight => room["backdrop"] is null ? IndoorHeight : OutdoorHeight;

    public IEnumerable<JObject> Build() =>
    [
        .. Distance(),
        Tree.Object("Ground").Holding(map.Pieces().SelectMany(piece => Ground(piece.Area, piece.Ground, piece.IsOpen))),
        Tree.Object("Edges").Holding((room["edges"]?.Items ?? []).SelectMany(Edges)),
        Tree.Object("Walls").Holding(Walls()),
    ];

    private static JObject Tiled(RoomDrawing floor, int order, Vector2 size) =>
        Tree.SpriteFields(RoomContent.FloorSprite(floor), order).Set("DrawMode", "Tiled").Set("Size", Tree.List(size));

    /// <summary>
    /// Draws a rectangle of ground. Its tiles are counted from the room's origin, so that they continue on the next rectangle without a gap.
    /// </summary>
    private static JObject[] Ground(Rect area, RoomDrawing ground, bool isOpen)
    {
        var box = ground.ViewBox;
        // The pivot is the place of the drawing's origin as a fraction of its size, counted from
        // below: a viewBox of "-32 0 128 64" gives (0.25, 1). The offset marks the same fraction
        // of the area, so an area from (2, 3) with size (4, 2) gets (3, 5).
        var pivot = new Vector2(-box.Left / box.Width, box.Bottom / box.Height);
        var tiles = Tiled(ground, GroundOrder.Ground, area.Size).Set("Offset", Tree.List(area.Min + pivot * area.Size));
        // The centre lies half the thickness below zero, so the box reaches from -0.2 up to 0 and
        // its top is level with y = 0.
        var collider = Tree.Object("Floor", Tree.Box(new Vector3(area.Center.X, -Thickness / 2f, area.Center.Y), new Vector3(area.Width, Thickness, area.Height)));
        return [Tree.Sprite($"{ground.Name} tiles", tiles).Under(ground.Covers).Turned(Isometry.Lying), isOpen ? collider : collider.Set("tag", NoFloorTag)];
    }

    private IEnumerable<JObject> Distance()
    {
        if (room["sky"] is { } sky)
        {
            // Parsing only checks the colour; the text itself is written to the scene.
            var color = Color.TryParse(sky.Text, out _) ? sky.Text : throw sky.Slip("A colour is written #RRGGBB.");
            yield return Tree.Object("Sky", Tree.Component("Sky", new JObject { ["Color"] = color, ["SortingLayer"] = "Shadows", ["SortingOrder"] = GroundOrder.Sky }));
        }

        if (room["backdrop"] is { } name)
        {
            // A length marks a drawing as a piece of wall, so it is refused here, whereas Wall
            // demands it.
            var backdrop = RoomContent.LengthOf(walls.NamedBy(name)) is null ? walls.NamedBy(name) : throw name.Slip("A backdrop has no \"length\".");
            yield return Tree.Sprite("Backdrop", Tree.SpriteFields(RoomContent.WallSprite(backdrop), GroundOrder.Backdrop)).Under(backdrop.Covers).Turned(Isometry.FacingCamera);
        }
    }

    /// <summary>Draws the strips between two grounds. Strips along z are mirror images of those along x, as for walls and props.</summary>
    private IEnumerable<JObject> Edges(SourceValue edge, int rank)
    {
        if (edge.Items.Select(floors.NamedBy).ToList() is not [var first, var second, var strip])
            throw edge.Slip("An edge names two grounds and the strip between them.");
        // A strip gets no offset, unlike the ground, so its drawing has to begin at its own origin
        // to begin at the border's start.
        if (strip.ViewBox.Left != 0f)
            throw edge.Items[2].Slip("The viewBox of a strip begins at x = 0.");

        // The rank is the edge's position in the room's list, so the third edge gets -800. All
        // sprites of the edge can share this array, because Json.NET copies a token that already
        // has a parent.
        var sortOffset = Tree.List(new Vector3(0f, 0f, -EdgeRank * rank));
        // Four passes find the borders along x and z, each with the grounds in both orders. The
        // swapped order turns the strip over with a y scale of -1, and z mirrors it in x, so a
        // swapped border along z is scaled by (-1, -1, 1).
        var straight =
            from isAlongZ in (bool[])[false, true]
            from facesFront in (bool[])[true, false]
            from border in facesFront ? map.Borders(first, second, isAlongZ) : map.Borders(second, first, isAlongZ)
            let size = new Vector2(border.Length, strip.ViewBox.Height / Isometry.PlainUnit)
            select Tree.Sprite($"{strip.Name} edge", Tiled(strip, GroundOrder.Edges, size).Set("SortOffset", sortOffset))
                .Under(strip.Covers)
                .At(Isometry.OnFloor(border.Start))
                .Turned(isAlongZ ? Isometry.Lying + Isometry.FlipTurn : Isometry.Lying)
                .Scaled(new Vector3(isAlongZ ? -1f : 1f, facesFront ? 1f : -1f, 1f));
        // Corners are optional: a strip named "sand" uses "sand_corner" if that drawing exists,
        // and has bare ends otherwise. One drawing serves all directions by mirroring; it appears
        // as drawn where Outwards is (1, -1).
        return floors.Find(strip.Name + CornerEnding) is not { } quarter ? straight : straight.Concat(
            from corner in map.Corners(first, second)
            select Tree.Sprite($"{strip.Name} corner", Tree.SpriteFields(RoomContent.FloorSprite(quarter), GroundOrder.Edges).Set("SortOffset", sortOffset))
                .Under(quarter.Covers)
                .At(Isometry.OnFloor(corner.At))
                .Turned(Isometry.Lying)
                .Scaled(new Vector3(corner.Outwards.X, -corner.Outwards.Y, 1f)));
    }

    private IEnumerable<JObject> Walls()
    {
        if (room["walls"] is not { } both)
            return [];

        return both.Items is [var alongX, var alongZ]
            ? [Wall(alongX, isAlongZ: false), Wall(alongZ, isAlongZ: true)]
            : throw both.Slip("Two lists belong here: the pieces along x, and those along z.");
    }

    private JObject Wall(SourceValue names, bool isAlongZ)
    {
        // Pieces are laid end to end along the node's own x axis, also for the wall along z, which
        // is flipped as a whole at the end. Lengths of 2 and 3 put the pieces at 0 and 2 and make
        // a wall of 5.
        var (pieces, length) = (new List<JObject>(), 0f);
        foreach (var name in names.Items)
        {
            var piece = walls.NamedBy(name);
            pieces.Add(Tree.Sprite($"{piece.Name} wall", Tree.SpriteFields(RoomContent.WallSprite(piece), GroundOrder.Walls)).Under(piece.Covers).At(new Vector3(length, 0f, 0f)));
            length += RoomContent.LengthOf(piece) ?? throw name.Slip($"{piece.File.Path} needs a \"length\" to be a wall.");
        }

        // One box covers the whole wall. Its centre is half its size, so it starts at the node's
        // origin, the corner of the map where both walls meet. A wall without pieces gets no
        // collider.
        var box = new Vector3(length, WallHeight, Thickness);
        return Tree.Object(isAlongZ ? "Along z" : "Along x", length > 0f ? [Tree.Box(box / 2f, box)] : [])
            .Set("tag", NoFloorTag).At(new Vector3(map.Area.XMin, 0f, map.Area.YMax)).Flipped(isAlongZ).Holding(pieces);
    }
}
