/*
 * Checks the two ways objects become JSON: the Reflection helpers, which turn fields into a map
 * and back, and Newtonsoft with the program's settings, converters and stored class names. Thing,
 * Lamp and Intruder are the samples: Lamp has a stored name and Intruder has none. The log is
 * installed before each test, because failed conversions are reported there and not thrown.
 */
using System.Numerics;
using Newtonsoft.Json;
using Vyx2.Core;

namespace Vyx2.Tests;

public sealed class SerialisationTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly RecordingLog log = RecordingLog.Install();

    public void Dispose() => runtime.Dispose();

    private enum Side
    {
        None = 0,
        Left = 3,
    }

    private class Thing
    {
        public string? Name;
        public Vector3 Place;
    }

    [StoredName("Game.Model.Lamp")]
    private sealed class Lamp : Thing
    {
        /// <summary>
        /// Static, so it belongs to no single object and must be neither written to the map nor
        /// filled from a file.
        /// </summary>
        public static int Made = 1;
        public Side Side;
        public int[]? Numbers;
        public List<Thing>? Parts;
        public Bounds Box;
    }

    private sealed class Intruder : Thing;

    [Fact]
    public void An_object_becomes_a_map_of_its_fields_and_back()
    {
        var lamp = new Lamp { Name = "a", Place = new Vector3(1f, 2.5f, 0f), Side = Side.Left, Numbers = [1], Parts = [new Thing { Name = "b" }] };

        var json = JsonText.Write(Reflection.ToEnumerable(lamp));
        // Lamp's own fields come before the inherited ones, the enum is written as its number, and
        // the bounds come out empty on this path.
        Assert.Equal(
            """{"Side":3,"Numbers":[1],"Parts":[{"Name":"b","Place":{"x":0,"y":0,"z":0}}],"Box":{},"Name":"a","Place":{"x":1,"y":2.5,"z":0}}""", json);

        var read = new Lamp();
        Reflection.FromDictionary(read, JsonText.ReadObject(json)!);
        Assert.Equal(("a", lamp.Place, Side.Left), (read.Name, read.Place, read.Side));
        // A list of objects is written but not rebuilt on reading, and this is not logged as an
        // exception.
        Assert.Null(read.Parts);
        Assert.Empty(log.Exceptions);
    }

    [Fact]
    public void A_file_fills_what_fits_and_nothing_that_all_rooms_share()
    {
        // Set beforehand so the test can tell that a failed conversion leaves the field as it was,
        // and does not reset it to None.
        var lamp = new Lamp { Side = Side.Left };

        Reflection.FromDictionary(lamp, JsonText.ReadObject("""{ "Made": 9, "Side": "Left", "Numbers": [1, 2.0, "3"], "Place": 4, "Name": 5 }""")!);

        Assert.Equal(1, Lamp.Made);
        Assert.Equal((Side.Left, "5"), (lamp.Side, lamp.Name));
        Assert.Equal([1, 2, 3], lamp.Numbers!);
        // An enum given by name is refused and logged here, whereas the JSON settings accept it.
        // The unfitting Place adds no entry.
        Assert.Equal([$"Can't convert Left to {typeof(Side)}. Property name: Side"], log.Contexts);
    }

    [Fact]
    public void Files_name_only_classes_that_have_a_stored_name()
    {
        // Copied so that the shared settings keep their own binder. This one must search the test
        // assembly, where Lamp is declared.
        var settings = new JsonSerializerSettings(JsonSerializationUtility.JsonSerializationSettings)
        {
            SerializationBinder = new StoredNameBinder(typeof(SerialisationTests).Assembly),
        };
        var lamp = new Lamp { Name = "a", Side = Side.Left, Box = new Bounds(Vector3.UnitY, Vector3.One) };

        // The array is declared as Thing, so the writer has to add the type name for a Lamp to
        // come back as one.
        var json = JsonConvert.SerializeObject(new Thing[] { lamp }, settings);
        Assert.StartsWith("""[{"$type":"Game.Model.Lamp, Vyx2.Tests","Side":3,""", json);
        Assert.Contains("""{"centerX":0.0,"centerY":1.0,"centerZ":0.0,"sizeX":1.0,"sizeY":1.0,"sizeZ":1.0}""", json);

        // The assembly name in the text is ignored: the class is found by its stored name.
        var read = (Lamp)JsonConvert.DeserializeObject<Thing[]>(json.Replace("Vyx2.Tests", "Elsewhere"), settings)!.Single();
        Assert.Equal((lamp.Name, lamp.Side, lamp.Box), (read.Name, read.Side, read.Box));

        // Intruder would fit the array as a Thing, but without a stored name it is refused, both
        // on reading and on writing below.
        var foreign = json.Replace("Game.Model.Lamp", typeof(Intruder).FullName);
        Assert.Throws<JsonSerializationException>(() => JsonConvert.DeserializeObject<Thing[]>(foreign, settings));
        Assert.Throws<JsonSerializationException>(() => JsonConvert.SerializeObject(new Thing[] { new Intruder() }, settings));
    }

    /// <summary>
    /// A number without a member, such as 42, is kept as it is and does not fail.
    /// </summary>
    [Theory]
    [InlineData("3", Side.Left)]
    [InlineData("\"Left\"", Side.Left)]
    [InlineData("42", (Side)42)]
    public void Members_of_enums_are_read_by_number_and_name(string json, object side) =>
        Assert.Equal(side, JsonConvert.DeserializeObject<Side>(json, JsonSerializationUtility.JsonSerializationSettings));

    [Fact]
    public void Values_are_read_as_the_type_that_is_wanted()
    {
        var map = JsonText.ReadObject("""{ "n": 3, "letters": "abc", "null": null }""")!;

        Assert.True(map.TryGetTypedValue("n", out var number, 0) && number == 3);
        // A value of the wrong type counts as missing, so the fallback 7 is handed out.
        Assert.True(!map.TryGetTypedValue("letters", out number, 7) && number == 7);
        // A stored null counts as found, so the fallback is not used.
        Assert.True(map.TryGetTypedValue<string?>("null", out var text, "other") && text is null);
        // Halves go to the even neighbour: 2.5 gives 2 and 3.5 gives 4. For an enum the result is
        // a number, even where no member has it.
        Assert.Equal((2, 4, "a"), (JsonSerializationUtility.ResolveTypeAmbiguity(2.5, typeof(int)), JsonSerializationUtility.ResolveTypeAmbiguity(3.5, typeof(Side)), JsonSerializationUtility.ResolveTypeAmbiguity("a", typeof(string))));
    }
}
