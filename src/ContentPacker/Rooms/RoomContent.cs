/*
 * Produces the packed files for the four folders of room content, each behind a method that takes
 * the content folder and the cache. Props, floors and walls go through Each, drawing by drawing,
 * whereas a room depends on all three folders and on the seasons. Whatever influences a result has
 * to be among the inputs given to the cache, or a change to it would go unnoticed.
 */
using System.Numerics;
using ContentPacker.Seasons;

namespace ContentPacker.Rooms;

/// <summary>Makes sprites, templates and scenes from the folders of props, floors, walls and rooms; docs/rooms.md describes their files.</summary>
internal static class RoomContent
{
    public const string Props = "props";
    public const string Floors = "floors";
    public const string Walls = "walls";
    public const string Rooms = "rooms";

    private const float BackdropScale = 0.5f;

    /// <summary>
    /// RoomNight takes these keys apart again at the first "/" and the last "-", so
    /// "floors/grass-floor" has to lead back to the folder "floors" and the drawing "grass". The
    /// keys of walls follow the same pattern.
    /// </summary>
    public static string FloorSprite(RoomDrawing floor) => $"{Floors}/{floor.Name}-floor";

    public static string WallSprite(RoomDrawing wall) => $"{Walls}/{wall.Name}-wall";

    /// <summary>Length of a wall; null for a backdrop, which lies in the same folder.</summary>
    public static float? LengthOf(RoomDrawing wall) => wall.Metadata.Only("length")["length"] is { } length
        ? length.Number > 0f ? length.Number : throw length.Slip("A wall is longer than 0.")
        : null;

    public static IEnumerable<ContentFile> MakeProps(string contentFolder, PackCache cache) => Each(new RoomSources(contentFolder, Props), cache, PropFiles.Make);

    /// <summary>
    /// Unlike walls, floors are not cropped to their ink, so empty margins stay part of the
    /// picture.
    /// </summary>
    public static IEnumerable<ContentFile> MakeFloors(string contentFolder, PackCache cache) => Each(new RoomSources(contentFolder, Floors), cache, floor =>
        [.. ToFiles(floor.Draw(1f), FloorSprite(floor)), .. floor.Covers.SelectMany(cover => ToFiles(floor.DrawTile(cover), Tree.Under(FloorSprite(floor), cover)))]);

    public static IEnumerable<ContentFile> MakeWalls(string contentFolder, PackCache cache) => Each(new RoomSources(contentFolder, Walls), cache, wall =>
    {
        // The scale changes how many pixels are drawn, the unit how large the picture is in the
        // scene; a wall and a backdrop differ in both.
        var (scale, unit) = LengthOf(wall) is null ? (BackdropScale, Isometry.FacingUnit) : (1f, Isometry.PlainUnit);
        return
        [
            .. ToFiles(wall.Draw(scale).CropToInk(), WallSprite(wall), unit),
            .. wall.Covers.SelectMany(cover => ToFiles(wall.Draw(cover, scale).CropToInk(), Tree.Under(WallSprite(wall), cover), unit)),
        ];
    });

    public static IEnumerable<ContentFile> MakeRooms(string contentFolder, PackCache cache)
    {
        var (props, floors, walls) = (new RoomSources(contentFolder, Props), new RoomSources(contentFolder, Floors), new RoomSources(contentFolder, Walls));
        var (rooms, seasons) = (new RoomSources(contentFolder, Rooms, ".json"), SeasonSource.ReadAll(contentFolder));
        // All props, floors and walls count as inputs of each room, not just those it uses, so a
        // change to one floor makes every room anew.
        return PackCache.InParallel(rooms.Files, room => cache.Get(
            room.Key,
            [room.Bytes, .. props.Stamp, .. floors.Stamp, .. walls.Stamp, .. seasons.SelectMany(season => RoomSources.StampOf(season.File))],
            () => [Tree.ToFile($"{Rooms}/{room.Name}", new RoomScene(room.Key, SourceValue.Parse(room), props, floors, walls, seasons).Build(room.Key))]));
    }

    /// <summary>
    /// Takes over the picture and disposes of it; the files are a finished array by then, so
    /// nothing reads the picture afterwards.
    /// </summary>
    private static ContentFile[] ToFiles(RoomPicture picture, string key, float unit = Isometry.PlainUnit)
    {
        using (picture)
            return picture.ToSprite(key, Vector2.Zero, unit);
    }

    /// <summary>Makes the files of each drawing. A drawing that only covers others, as snow does, gets none of its own.</summary>
    private static List<ContentFile> Each(RoomSources sources, PackCache cache, Func<RoomDrawing, IEnumerable<ContentFile>> make) => PackCache.InParallel(
        sources.Files, file => cache.Get(file.Key, sources.StampWithCovers(file), () => sources.Find(file.Key) is { When: null } drawing ? make(drawing) : []));
}
