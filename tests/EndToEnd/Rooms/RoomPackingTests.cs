/*
 * Packs small drawings and a tiny room written into a temporary folder, and checks the files that
 * come out or the refusal that comes instead. Most tests go through Pack, which puts the given
 * metadata and room entries into fixed templates, runs the makers for props and rooms, and returns
 * the results by path. The slip tests expect a ContentException from it that names the file at
 * fault, while the others read sizes, pivots and components from the packed bytes. The test for
 * drawings that lie on others writes its own files and compares pixels.
 */
using System.Text;
using ContentPacker;
using ContentPacker.Rooms;
using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace EndToEnd.Rooms;

public sealed class RoomPackingTests : IDisposable
{
    private const string Stool = """{ "size": [1, 1, 1] }""";
    /// <summary>
    /// A fragment without outer braces, because Pack sets it into the room's JSON behind other
    /// entries.
    /// </summary>
    private const string OneStool = """ "props": [{ "id": 10, "prop": "stool", "at": [0, 0] }] """;

    /// <summary>
    /// xUnit makes a new instance for each test case, so each has its own folder, with the pack
    /// cache inside it.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("{ \"size\": [1, 1, 1],\n \"seat\": [0] }", 3, "There is no \"seat\" here")]
    [InlineData("{ \"size\": [1, 1, 1],\n\n \"kind\" 3 }", 4, "Expected ':'")]
    [InlineData("{}", 2, "\"size\" is missing")]
    [InlineData("""{ "size": [0.7, 1, 1] }""", 2, "halves of a unit")]
    [InlineData("""{ "size": [1, 1, 1], "seats": [0.5] }""", 2, "beside the prop")]
    [InlineData("""{ "size": [1, 1, 1], "groups": { "door": {} } }""", 2, "nothing with the id \"door\"")]
    [InlineData("""{ "size": [1, 1, 1], "animations": { "open": { "lid": {} } } }""", 2, "There is no \"lid\" here")]
    [InlineData("""{ "size": [1, 1, 1], "options": [{ "Actions": [{ "do": "Fly" }] }] }""", 2, "options[0].Actions[0].do: \"Fly\" is none of")]
    [InlineData("""{ "size": [1, 1, 1], "options": [{ "Actions": [{ "do": "WaitForSeconds", "Second": 1 }] }] }""", 2, "There is no \"Second\" here")]
    [InlineData("""{ "size": [1, 1, 1], "options": [{ "Actions": [{ "do": "WalkToCoordinates", "Pos": [1, 0] }] }] }""", 2, "3 numbers")]
    [InlineData("""{ "size": [1, 1, 1], "info": { "ExitInteractionOption": 1 } }""", 2, "has 0 options")]
    public void A_slip_in_a_prop_is_refused_with_its_place(string metadata, int line, string message) =>
        AssertRefused(() => Pack(metadata, OneStool), "props/stool.svg", line, message);

    /// <summary>
    /// These slips are blamed on the room, even where the prop's metadata plays a part: a "$size"
    /// in the prop is a value that the room has to give under "with", so a missing or misshapen one
    /// is the room's mistake.
    /// </summary>
    [Theory]
    [InlineData(Stool, """ "props": [{ "id": 10, "prop": "sofa", "at": [0, 0] }] """, "There is no props/sofa.svg")]
    [InlineData(Stool, """ "props": [{ "id": 11, "prop": "stool", "at": [0, 0] }] """, "go in tens")]
    [InlineData(Stool, """ "props": [{ "id": 10, "prop": "stool", "at": [0, 0] }, { "id": 10, "prop": "stool", "at": [1, 0] }] """, "Another prop has the id")]
    [InlineData(Stool, """ "props": [{ "id": 10, "prop": "stool", "at": [0, 0], "with": { "room": "x" } }] """, "There is no \"room\" here")]
    [InlineData("""{ "size": "$size" }""", OneStool, "has to say what \"size\" is")]
    [InlineData("""{ "size": "$size" }""", """ "props": [{ "id": 10, "prop": "stool", "at": [0, 0], "with": { "size": 2 } }] """, "3 numbers")]
    [InlineData(Stool, """ "closed": "." """, "where nobody can walk")]
    [InlineData(Stool, """ "closed": "~" """, "does not say what \"~\" is")]
    [InlineData(Stool, """ "edges": [["tiles", "tiles"]] """, "two grounds and the strip")]
    public void A_slip_in_a_room_is_refused_with_its_place(string metadata, string entries, string message)
    {
        var refusal = Assert.Throws<ContentException>(() => Pack(metadata, entries));
        Assert.Equal("rooms/attic.json", refusal.File);
        Assert.Contains(message, refusal.Message);
    }

    [Fact]
    public void Shadow_and_groups_are_cut_out_and_each_picture_is_cropped_around_its_pivot()
    {
        // The lid's pivot lies on its lower edge: its rectangle begins at -60 and is 20 high, so
        // it ends at -40.
        var files = Pack("""{ "size": [1, 1, 1], "groups": { "lid": { "pivot": [0, -40] } } }""", OneStool);

        // The whole and the lid come out at 1.5 pixels for a unit of the drawing plus 2 on each
        // side: 20 by 40 gives 34 by 64, and 40 by 20 gives 64 by 34. The shadow has one pixel for
        // a unit: 80 by 20 gives 84 by 24.
        Assert.Equal((34, 64), SizeOf("whole"));
        Assert.Equal((64, 34), SizeOf("lid"));
        Assert.Equal((84, 24), SizeOf("shadow"));
        // The pivot is a share of the picture, counted from below. On the lid's lower edge it has
        // only the margin of 2 pixels under it, in a picture 34 high.
        Assert.Equal([0.5, 2.0 / 34], Json(files, "props/stool-lid.sprite.json")["pivot"]!.Values<double>(), (a, b) => Math.Abs(a - b) < 1e-4);

        (int, int) SizeOf(string part) => SKBitmap.DecodeBounds(files[$"props/stool-{part}.png"]) is var info ? (info.Width, info.Height) : default;
    }

    [Fact]
    public void A_prop_blocks_its_footprint_and_its_seats_take_the_next_ids()
    {
        // Ids of props go in tens, which leaves 21 and 22 for the two seats of prop 20.
        var room = Json(Pack("""{ "size": [1, 1, 2], "seats": [-0.5, 0.5] }""", """ "props": [{ "id": 20, "prop": "stool", "at": [1, 0], "flip": true }] """), "rooms/attic.json");

        Assert.Equal([1, 2], Assert.Single(room.SelectTokens("..components[?(@.type == 'NavigationObstacle')].fields.Size")).Values<double>());
        Assert.Equal([20, 21, 22], room.SelectTokens("..RoomId").Values<int>());
        // The map of 4 by 2 cells lies around the origin, so it begins at -2 and -1. It stays one
        // open area, as the prop blocks by its obstacle and not by closing cells.
        Assert.Equal([-2, -1, 4, 2], Assert.Single(room.SelectToken("..Open")!).Values<double>());
    }

    /// <summary>
    /// The floor's snow is 200 wide over a roof of 100, so its joint picture has to show the roof
    /// twice, hence the 2 tiles.
    /// </summary>
    [Theory]
    [InlineData("walls", "0 0 100 100", "-20 -30 90 80", 1, "wall")]
    [InlineData("floors", "0 0 100 100", "0 0 200 100", 2, "floor")]
    [InlineData("props", "-50 -50 100 100", "-60 -90 110 120", 1, "whole")]
    public void What_lies_on_a_drawing_on_some_days_makes_one_picture_with_it_that_shows_the_same(string kind, string bareBox, string snowBox, int tiles, string part)
    {
        var own = kind switch { "walls" => """{ "length": 1 }""", "props" => Stool, _ => "{}" };
        var shapes = """<circle cx="40" cy="20" r="30" fill="#FFFFFF" fill-opacity=".6"/><path d="M-15 -20 L140 60 L60 90 Z" fill="#B4DBE4"/>""";
        Draw("roof", bareBox, own, """<rect x="-40" y="-40" width="130" height="120" fill="#E18771"/>""");
        Draw("snow", snowBox, """{ "over": ["roof"], "when": "winter" }""", shapes);
        // The same shapes without "over" are packed as a picture of their own, which lets the test
        // lay them on the roof by hand and compare that with the joint picture.
        Draw("loose_snow", snowBox, own, shapes);
        var cache = new PackCache(Path.Combine(folder, "cache"));
        var files = (kind switch { "walls" => RoomContent.MakeWalls(folder, cache), "props" => RoomContent.MakeProps(folder, cache), _ => RoomContent.MakeFloors(folder, cache) })
            .ToDictionary(file => file.Path, file => file.Bytes);

        Assert.DoesNotContain($"{kind}/snow-{part}.png", files.Keys);
        var both = Show([.. Enumerable.Repeat("roof", tiles), "loose_snow"]);
        var one = Show($"roof-{part}-winter");
        // The shapes are partly transparent and are blended at different stages on the two ways,
        // so each byte may differ by up to 2.
        Assert.InRange(both.Zip(one, (a, b) => Math.Abs(a - b)).Max(), 0, 2);
        // Without this the test would also pass if the snow were missing from both pictures.
        Assert.NotEqual(Show([.. Enumerable.Repeat("roof", tiles)]), one);

        void Draw(string name, string box, string metadata, string content) =>
            Write($"{kind}/{name}.svg", $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="{box}"><metadata>{metadata}</metadata>{content}</svg>""");

        // Each with its pivot in the middle; a repeated one goes on to the right.
        byte[] Show(params string[] names)
        {
            using var shown = new SKBitmap(new SKImageInfo(600, 600));
            using var canvas = new SKCanvas(shown);
            canvas.Clear();
            foreach (var (index, name) in names.Index())
            {
                // A name that already holds the part, such as roof-whole-winter, is the full key;
                // a bare name like roof gets the part added.
                var key = $"{kind}/{(name.Contains(part) ? name : $"{name}-{part}")}";
                using var picture = SKImage.FromEncodedData(files[$"{key}.png"]);
                var pivot = Json(files, $"{key}.sprite.json")["pivot"]!.Values<float>().ToArray();
                // Puts the pivot at 300, the middle of the 600 wide canvas. Only the roof moves on
                // by its index, so loose_snow, which comes last, stays around the middle.
                var left = MathF.Round(300f - pivot[0] * picture.Width) + (name == "roof" ? index * picture.Width : 0);
                // The pivot counts from below but the canvas from above, hence 1 minus the pivot.
                canvas.DrawImage(picture, left, MathF.Round(300f - (1f - pivot[1]) * picture.Height), SKSamplingOptions.Default);
            }

            return shown.Bytes;
        }
    }

    private static JObject Json(Dictionary<string, byte[]> files, string path) => JObject.Parse(Encoding.UTF8.GetString(files[path]));

    private static void AssertRefused(Action pack, string file, int line, string message)
    {
        var refusal = Assert.Throws<ContentException>(pack);
        Assert.Equal((file, line), (refusal.File, refusal.Line));
        Assert.Contains(message, refusal.Message);
    }

    private Dictionary<string, byte[]> Pack(string metadata, string entries)
    {
        Write("floors/tiles.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"/>""");
        // The entries follow a comma, so they must hold at least one property.
        Write("rooms/attic.json", $$"""{ "ground": { ".": "tiles" }, "map": ["....", "...."], "spawn": [0, 0, 1, 1], {{entries}} }""");
        Write("props/stool.svg", $"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="-100 -100 200 200">
            <metadata>{metadata}</metadata>
            <g id="shadow"><rect x="-40" y="-10" width="80" height="20"/></g>
            <rect x="-10" y="-40" width="20" height="40"/>
            <g id="lid"><rect x="-20" y="-60" width="40" height="20"/></g>
            </svg>
            """);
        var cache = new PackCache(Path.Combine(folder, "cache"));
        // Reading everything into a dictionary finishes the packing inside this call, so that a
        // refusal is thrown where the tests catch it. Two files with the same path would throw
        // here too.
        return RoomContent.MakeProps(folder, cache).Concat(RoomContent.MakeRooms(folder, cache)).ToDictionary(file => file.Path, file => file.Bytes);
    }

    private void Write(string path, string text)
    {
        // Writing a file does not create its folder, so that has to come first.
        Directory.CreateDirectory(Path.Combine(folder, Path.GetDirectoryName(path)!));
        File.WriteAllText(Path.Combine(folder, path), text);
    }
}
