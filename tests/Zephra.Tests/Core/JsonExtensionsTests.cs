/*
 * Checks the readers that take typed values out of a dictionary made from JSON, and the writers
 * that put values into one. Map parses the text, the Get and TryGet methods read from it, and
 * JsonText.Write turns a dictionary back into text. What can't be converted may give a default, a
 * null, a false or an exception, depending on the reader. Some of these cases are also logged, so
 * the asserts on the recorded exceptions belong to the rules being checked.
 */
using System.Globalization;
using System.Numerics;
using Engine.Text;
using Engine.UI;

namespace Zephra.Tests;

public sealed class JsonExtensionsTests : IDisposable
{
    /// <summary>
    /// The gap at 1 and the missing 9 let the tests tell defined values from undefined ones.
    /// </summary>
    private enum Colour
    {
        None = 0,
        Red = 2,
    }

    private readonly Runtime runtime = new();
    private readonly RecordingLog log = RecordingLog.Install();

    public void Dispose() => runtime.Dispose();

    /// <summary>
    /// GetInt rounds halves to the even number, 2.5 to 2 and 3.5 to 4, and takes true as 1 and null
    /// as 0. TryGetInt takes only whole numbers, also as text with spaces. When it refuses a value
    /// it gives 0, but for null it gives the default.
    /// </summary>
    [Theory]
    [InlineData("2.5", 2, 0, false)]
    [InlineData("3.5", 4, 0, false)]
    [InlineData("\" 12 \"", 12, 12, true)]
    [InlineData("true", 1, 0, false)]
    [InlineData("null", 0, 7, false)]
    [InlineData("-3", -3, -3, true)]
    public void Whole_numbers_are_rounded_by_one_reader_and_refused_by_the_other(string json, int rounded, int strict, bool isWhole)
    {
        var map = Map($$"""{ "n": {{json}} }""");

        Assert.Equal(rounded, map.GetInt("n", 7));
        Assert.Equal(isWhole, map.TryGetInt("n", out var found, 7));
        Assert.Equal(strict, found);
        Assert.Empty(log.Exceptions);
    }

    [Fact]
    public void What_is_missing_or_of_another_kind_gives_the_default_and_is_reported()
    {
        // 3000000000 is more than an int can hold, 2147483647, and so counts as unreadable instead
        // of wrapping around.
        var map = Map("""{ "text": "ten", "big": 3000000000, "one": 1.5, "list": [1], "null": null }""");

        Assert.Equal(7, map.GetInt("missing", 7));
        // A null dictionary is treated like one without the key, and is reported too.
        Assert.Equal(7, ((Dictionary<string, object?>?)null).GetInt("missing", 7));
        Assert.Equal(7, map.GetInt("big", 7));
        Assert.Equal(2f, map.GetFloat("text", 2f));
        Assert.True(map.GetBool("text", true));
        Assert.Equal(3f, map.GetNullableFloat("one", 3f));
        Assert.Null(map.GetDict("list"));
        Assert.Null(map.GetTypeFromString("null"));
        Assert.Null(map.GetArrayFromGenericList<int>("list"));

        // One report for each read above, in the same order. Cutting off the shared beginning
        // leaves the key and the wanted type.
        Assert.Equal(
            ["missing' to int", "missing' to int", "big' to int", "text' to float", "text' to bool", "one' to nullable float",
                "list' to object dictionary", "null' to type", "list' to array"],
            log.Contexts.Select(context => context!.Replace("JsonExtensions Could not convert value for key '", "")));
    }

    [Fact]
    public void Texts_and_names_are_read_without_a_report()
    {
        var map = Map("""{ "null": null, "n": 5, "red": "red", "Red": "Red", "two": "2", "real": 2.0, "2": 2, "9": 9, "no-guid": "x" }""");

        // The default is only for a missing key; a null or a number under the key gives null.
        Assert.Equal(("other", null, null), (map.GetString("missing", "other"), map.GetString("null", "other"), map.GetString("n", "other")));
        // A null that is present counts as found, while a missing key gives false and an empty
        // text.
        Assert.True(map.TryGetString("null", out var text) && text is null);
        Assert.True(!map.TryGetString("missing", out text) && text == "");
        // GetEnumFromString minds the case, so "red" gives None, but it takes a number as text:
        // "2" is Red. TryParseEnum ignores the case.
        Assert.Equal(
            (Colour.None, Colour.Red, Colour.Red),
            (map.GetEnumFromString<Colour>("red"), map.GetEnumFromString<Colour>("Red"), map.GetEnumFromString<Colour>("two")));
        Assert.True(JsonExtensions.TryParseEnum<Colour>("red", out var colour) && colour == Colour.Red);
        // Only a whole JSON number with a defined value counts here: 9, the text "2" and 2.0 all
        // give None.
        Assert.Equal(
            (Colour.Red, Colour.None, Colour.None, Colour.None),
            (map.GetEnumFromInt<Colour>("2"), map.GetEnumFromInt<Colour>("9"), map.GetEnumFromInt<Colour>("two"), map.GetEnumFromInt<Colour>("real")));
        // An unreadable id gives the empty Guid, not the default passed in.
        Assert.Equal(Guid.Empty, map.GetGuid("no-guid", Guid.NewGuid()));
        Assert.Equal(typeof(UIConfig), Map("""{ "t": "Zephra.Core.UIConfig" }""").GetTypeFromString("t"));
        Assert.Empty(log.Exceptions);
    }

    [Fact]
    public void Lists_keep_the_places_of_their_elements()
    {
        var map = Map("""{ "mixed": [1, "a", null, true, {}], "null": null, "text": "a", "gradient": [1,0,0,1, 0,1,0,1, 0,0,1,1, 1,1,1,1], "short": [1] }""");

        // Elements become text and null stays null. The fifth, an object, is left out of the
        // comparison.
        Assert.Equal(["1", "a", null, "True"], map.GetStringArray("mixed").Take(4));
        // What isn't an object becomes null in its place, so positions still match the JSON.
        Assert.True(map.TryGetDictList("mixed", out var maps) && maps.Count == 5 && maps[4] is not null && maps[0] is null);
        Assert.Null(map.GetList<long>("mixed"));
        // TryGetList accepts a null value as found; the typed readers below refuse it.
        Assert.True(map.TryGetList("null", out var list) && list is null);
        Assert.False(map.TryGetFloatList("null", out _) || map.TryGetDictList("null", out _) || map.TryGetColorGradient("null", out _));
        // A value of the wrong kind throws here instead of returning false, as does a gradient
        // with too few numbers.
        Assert.Throws<InvalidCastException>(() => map.TryGetList("text", out _));
        Assert.True(map.TryGetColorGradient("gradient", out var gradient));
        // Sixteen numbers make four colours of red, green, blue and alpha each.
        Assert.Equal(new TextGradient(Color.Red, Color.Green, Color.Blue, Color.White), gradient);
        Assert.Throws<ArgumentOutOfRangeException>(() => map.TryGetColorGradient("short", out _));
    }

    [Fact]
    public void Vectors_colours_times_and_paddings_have_their_forms()
    {
        var map = Map("""
            { "v": { "x": 1.6, "y": -2.5 }, "pad": { "x": 4, "top": 2 }, "text": "a", "red": "#F00", "half": "#FF000080", "bare": "bed",
              "zoned": "2024-05-03T10:00:00+02:00", "plain": "2024-05-03T10:00:00" }
            """);

        // Both parts are rounded to whole numbers, halves to the even one: -2.5 gives -2.
        Assert.Equal(new Vector2(2f, -2f), map.GetVector2("v"));
        Assert.Equal(Vector2.Zero, map.GetVector2("missing"));
        // A missing vector is silent, but a value of the wrong kind leaves two reports.
        Assert.Empty(log.Exceptions);
        Assert.Equal(Vector2.Zero, map.GetVector2("text"));
        Assert.Equal(2, log.Exceptions.Count);
        // "x" fills the first side and "top" the third; sides not named are 0.
        Assert.True(map.TryGetRectOffset("pad", out var padding) && padding == new Padding(4, 0, 2, 0));
        Assert.True(map.TryGetColor("red", out var red) && red == Color.Red);
        Assert.True(map.TryGetColor("half", out var half) && half.ToJson() == "#FF000080");
        // "bed" consists of hex digits but is refused for want of the "#", and the default is
        // given.
        Assert.True(!map.TryGetColor("bare", out var other, Color.Blue) && other == Color.Blue);
        // Alpha 0.5 * 255 = 127.5 is rounded up to 128, which is 80 in hex.
        Assert.Equal("#FF000080", new Color(1f, 0f, 0f, 0.5f).ToJson());
        // The offset is taken off, 10:00+02:00 being 8:00 UTC. A time without a zone keeps its
        // hour and isn't marked as UTC.
        Assert.True(map.TryGetUTCDateTime("zoned", out var zoned) && zoned is { Hour: 8, Kind: DateTimeKind.Utc });
        Assert.True(map.TryGetUTCDateTime("plain", out var plain) && plain is { Hour: 10, Kind: DateTimeKind.Unspecified });
    }

    [Fact]
    public void Only_members_that_say_something_are_written()
    {
        var map = new Dictionary<string, object?>();
        map.AddIfValid("empty", "");
        map.AddIfValid("usual", "a", "a");
        map.AddIfValid("no items", new List<int>());
        // A vector this close to the default counts as equal to it and is left out.
        map.AddIfValid("near", new Vector2(0.00005f, 0f), Vector2.Zero);
        map.AddIfValid("clear", default(TextGradient));
        Assert.Empty(map);

        map.AddIfValid("v", new Vector2(0.12345f, 1f), Vector2.Zero);
        // Parts of vectors are written with three decimals, halves going to the even digit: 0.0625
        // becomes 0.062.
        map.AddIfValid("tie", new Vector4(0.0625f, 0f, 0f, 0f));
        map.AddIfValid("list", new List<int> { 1, 2 });
        map.AddIfValid("tenth", 0.1f, 0f);
        map.AddIfValid("text", "a\"b");
        // A key can be added only once, and the first value stays.
        Assert.Throws<ArgumentException>(() => map.AddIfValid("text", "again"));

        Assert.Equal("""{"v":{"x":0.123,"y":1},"tie":{"x":0.062,"y":0,"z":0,"w":0},"list":[1,2],"tenth":0.1,"text":"a\"b"}""", JsonText.Write(map));
        var copy = map.DeepCopy()!;
        // The copy holds the types that reading JSON gives: the float 0.1 is now a double and the
        // whole 1 a long, so casts that fit the source fail on the copy.
        Assert.Equal((0.1, 1L), (copy["tenth"], copy.GetDict("v")!["y"]));
    }

    [Fact]
    public void Files_are_the_same_under_every_culture()
    {
        var before = CultureInfo.CurrentCulture;
        // German uses a comma for decimals and a dot for thousands, so text handling that followed
        // the culture would get these numbers wrong.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        try
        {
            Assert.Equal("[0.5,-1000]", JsonText.Write(new object[] { 0.5, -1000 }));
            Assert.Equal(0.5f, Map("""{ "n": "0.5" }""").GetFloat("n"));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    /// <summary>
    /// Broken text, anything after the object and valid JSON of another kind all give null, without
    /// an exception.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("{} {}")]
    [InlineData("[1]")]
    public void What_is_no_object_reads_as_none(string text) => Assert.Null(JsonText.ReadObject(text));

    /// <summary>
    /// The texts must be valid objects: a mistake in one gives null, which readers such as GetInt
    /// treat as a missing key instead of failing.
    /// </summary>
    private static Dictionary<string, object?> Map(string json) => JsonText.ReadObject(json)!;
}
