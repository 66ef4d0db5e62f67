/*
 * Turns the drawing of a prop into sprite files and into the node tree that shows them. The
 * constructor reads the kind and the groups from the metadata and throws on mistakes; Draw then
 * yields the pictures, and Build makes the nodes. The two agree only because both take their names
 * from SpriteOf, DyesOf and CoversOf and both ask HasShadow, so a change to what is drawn has to
 * reach both.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;

namespace ContentPacker.Rooms;

/// <summary>The pictures of a prop: the whole, the groups that move on their own, and the shadow.</summary>
internal sealed class PropLook
{
    public const string Whole = "whole";
    public const string Shadow = "shadow";

    private const string Root = "Picture";
    private const float PictureScale = 1.5f;
    private const float StripWidth = 16f / Isometry.FacingUnit;

    /// <summary>
    /// Each group is sorted this much nearer to the camera than the one before. A smaller step would be lost when added to the distance.
    /// </summary>
    private const float GroupStep = 0.002f;

    private readonly RoomDrawing drawing;
    /// <summary>
    /// Kept in the order of the metadata, which decides in Build which group is sorted in front of
    /// which.
    /// </summary>
    private readonly List<(string Id, Vector2 Pivot, Vector2? Sort)> groups = [];

    public PropLook(RoomDrawing drawing)
    {
        this.drawing = drawing;
        Kind = Enum.Parse<PropKind>(drawing.Metadata["kind"]?.OneOf("solid", "open", "flat", "area", "top") ?? "solid", ignoreCase: true);
        if (drawing.Colours.Count > 0 && drawing.Covers.Count > 0)
            throw drawing.Metadata.Slip("What can be dyed looks the same on all days.");

        foreach (var (id, group) in drawing.Metadata["groups"]?.Entries ?? [])
        {
            // The id becomes a part of file names and of the paths from PathOf, and the two
            // reserved names would clash with the pictures that each prop can have anyway.
            if (id is Whole or Shadow || !id.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '_'))
                throw group.Slip($"A group is named with letters, digits and \"_\", and neither \"{Whole}\" nor \"{Shadow}\".");
            if (!drawing.Has(id))
                throw group.Slip($"The drawing has nothing with the id \"{id}\".");
            // A missing pivot means the origin of the drawing, while a missing sort stays null so
            // that Build can fall back on the prop's own point and reach.
            groups.Add((id, group.Only("pivot", "sort")["pivot"]?.Pair ?? Vector2.Zero, group["sort"]?.Pair));
        }
    }

    public PropKind Kind { get; }

    /// <summary>The names of the pictures that an animation can move.</summary>
    public IEnumerable<string> Parts => groups.Select(group => group.Id).Prepend(Whole);

    private bool HasShadow => Kind != PropKind.Flat && drawing.Has(Shadow);

    private float Unit => Kind == PropKind.Flat ? Isometry.PlainUnit : Isometry.FacingUnit;

    /// <summary>
    /// Has to follow the nesting that Build creates: a group "lid" hangs at "Picture/whole/lid
    /// pivot/lid".
    /// </summary>
    public static string PathOf(string part) => part == Whole ? $"{Root}/{Whole}" : $"{Root}/{Whole}/{part} pivot/{part}";

    /// <summary>
    /// Runs as an iterator, so nothing is drawn and no mistake is thrown until the caller
    /// enumerates it.
    /// </summary>
    public IEnumerable<ContentFile> Draw()
    {
        var scale = Kind == PropKind.Flat ? 1f : PictureScale;
        var pictures = groups.Select(group => (group.Id, group.Pivot, Scale: scale)).ToList();
        pictures.Insert(0, (Whole, Vector2.Zero, scale));
        if (HasShadow)
            pictures.Add((Shadow, Vector2.Zero, 1f));

        // The same list goes into the plain, dyed and covered drawings, so that all of them divide
        // the prop in the same way.
        var apart = pictures.Select(picture => picture.Id).Where(id => id != Whole).ToList();
        foreach (var (id, pivot, pixels) in pictures)
        {
            using var picture = drawing.Draw(pixels, id == Whole ? null : id, apart).CropToInk();
            // The whole may be empty, for example if everything lies in groups, but a group or
            // shadow without ink is a mistake.
            if (!picture.HasInk && id != Whole)
                throw new ContentException(drawing.File.Path, $"Nothing of \"{id}\" can be seen in the viewBox.");
            foreach (var file in picture.ToSprite(SpriteOf(id), pivot, Unit))
                yield return file;
            if (drawing.Colours.Count > 0 && id != Shadow)
                yield return new ContentFile($"{DyesOf(id)}.png", DrawDyes(id == Whole ? null : id, pixels, apart));

            foreach (var cover in CoversOf(id))
            {
                using var covered = drawing.Draw(cover, pixels, id == Whole ? null : id, apart).CropToInk();
                foreach (var file in covered.ToSprite(Tree.Under(SpriteOf(id), cover), pivot, Unit))
                    yield return file;
            }
        }
    }

    /// <param name="sort">The point on the floor that decides what the prop hides.</param>
    /// <param name="reach">For a long prop, the way from that point to the end of the line that decides it instead.</param>
    public JObject Build(Vector2 sort, Vector2 reach, bool isBehindWall)
    {
        // With null the prop is sorted by its point on the floor; a number fixes its layer
        // instead.
        int? order = Kind switch
        {
            PropKind.Flat => isBehindWall ? GroundOrder.ShadowsBehindWalls : GroundOrder.Rugs,
            PropKind.Top => GroundOrder.BuiltIn,
            _ => isBehindWall ? GroundOrder.BehindWalls : null,
        };
        var whole = Picture(Whole, Vector3.Zero, sort, reach, 0).Holding(groups.Select((group, index) =>
        {
            // The drawing's y axis points down and the scene's up, hence the sign: a pivot 30
            // units above the origin has y = -30 and ends at +30 / Unit.
            var pivot = new Vector3(group.Pivot.X, -group.Pivot.Y, 0f) / Unit;
            // A group with its own sort point is decided by that point alone; only one without
            // inherits the reach too. The whole has place 0, so the groups start at 1.
            var picture = Picture(group.Id, pivot, group.Sort ?? sort, group.Sort is null ? reach : Vector2.Zero, index + 1);
            return Tree.Object($"{group.Id} pivot").At(pivot).Holding(picture);
        }));
        var shadow = Tree.Sprite(Shadow, Tree.SpriteFields(SpriteOf(Shadow), isBehindWall ? GroundOrder.ShadowsBehindWalls : GroundOrder.Shadows)).Under(CoversOf(Shadow));
        return Tree.Object(Root, Tree.Component("PropPicture", [])).Turned(Kind == PropKind.Flat ? Isometry.Lying : Isometry.FacingCamera).Holding(HasShadow ? [shadow, whole] : [whole]);

        JObject Picture(string id, Vector3 pivot, Vector2 point, Vector2 line, int place)
        {
            var fields = Tree.SpriteFields(SpriteOf(id), order);
            // A flat picture is turned to lie on the floor, so floor coordinates are already those
            // of its plane; others need the point as the camera sees it.
            var inPlane = Kind == PropKind.Flat ? new Vector3(point, 0f) : Isometry.Seen(Isometry.OnFloor(point));
            // The picture hangs below its pivot node, so the pivot is taken off again to keep the
            // point where it is on the floor. The third group, at place 3, comes 0.006 nearer than
            // the whole.
            fields["SortOffset"] = Tree.List(inPlane - pivot - new Vector3(0f, 0f, place * GroupStep));
            if (order is null && line != Vector2.Zero)
                fields.Set("SortReach", Tree.List(Isometry.Seen(Isometry.OnFloor(line)))).Set("StripWidth", StripWidth);
            var picture = Tree.Sprite(id, fields).Under(CoversOf(id));
            // The colours are listed in the order of drawing.Colours, the same in which DrawDyes
            // passes its pictures on.
            if (drawing.Colours.Count > 0)
                ((JArray)picture["components"]!).Add(Tree.Component("DyedPicture", new JObject { ["Dyes"] = DyesOf(id), ["Drawn"] = new JArray(drawing.Colours.Select(role => role.Colour)) }));
            return picture;
        }
    }

    /// <summary>
    /// Leaves out covers that do not change the part, in Draw as in Build, so that no node names a
    /// sprite that was not made.
    /// </summary>
    private IEnumerable<Cover> CoversOf(string part) => drawing.Covers.Where(cover => cover.Changes(part == Whole ? null : part));

    private byte[] DrawDyes(string? id, float pixels, List<string> apart)
    {
        using var black = drawing.DrawShare(null, pixels, id, apart).CropToInk();
        // The list draws each picture once; a lazy query would draw them again when they are
        // disposed of below.
        var whites = drawing.Colours.Select(role => drawing.DrawShare(role, pixels, id, apart)).ToList();
        try
        {
            return black.ToDyes(whites);
        }
        finally
        {
            whites.ForEach(white => white.Dispose());
        }
    }

    private string DyesOf(string part) => $"{SpriteOf(part)}-dyes";

    private string SpriteOf(string part) => $"{RoomContent.Props}/{drawing.Name}-{part}";
}
