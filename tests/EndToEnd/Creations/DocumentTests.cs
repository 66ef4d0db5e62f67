/*
 * Checks how stored documents are read: the binary form through SerializationUtility, records in
 * BSON, and rooms in JSON. Valid documents are written and read back, while Forged builds streams
 * by class and member name that the program's own writer would not produce, and Mutations damages
 * valid bytes. Two measures recur: Warnings counts the complaints of the reader, and Cheaply
 * limits the memory that reading may reserve. The runtime and the warnings are created anew for
 * each test case, while the table of forgeries is shared.
 */
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Engine;
using Engine.Tweens;
using Gallery.Pages;
using Newtonsoft.Json;
using Vyx2;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Creations;

namespace EndToEnd.Creations;

public sealed class DocumentTests : IDisposable
{
    /// <summary>
    /// Streams carry these names for the classes, which differ from the namespaces used in the
    /// program, so the reader has to translate them.
    /// </summary>
    private const string Sprite = "UGC.Model.SpriteElementModel";
    private const string Avatar = "UGC.Model.AvatarElementModel";
    private const string Actions = "IsometricRoom.RoomObjects.Actions.";
    private const string Movies = "UGC.MovieStudio.Models.";

    /// <summary>
    /// The entries are functions, so a large forgery is built only by the case that uses it. Some
    /// lie about sizes, such as a list that claims two items and brings one; others name classes
    /// that no document may create, or repeat short data until it grows large.
    /// </summary>
    private static readonly Dictionary<string, Func<Forged>> Forgeries = new()
    {
        ["a run of nulls"] = () => new("UGC.Model.UGCModel", ("Elements", Forged.List(new Forged.Nulls(200_000_000), 0))),
        ["a list beyond its items"] = () => new("UGC.Model.UGCModel", ("Elements", Forged.List(new object[] { new Forged(Sprite) }, 2))),
        ["a gap among the elements"] = () => Forged.Document(new Forged(Sprite), null),
        ["one element twice"] = () => Forged.Document([.. Enumerable.Repeat(new Forged(Sprite), 2)]),
        ["a class of the program"] = () => Forged.Document(new Forged(typeof(UGCViewer).FullName!)),
        ["a class of the machine"] = () => Forged.Document(new Forged("System.Diagnostics.Process")),
        ["an abstract class"] = () => Forged.Document(new Forged("UGC.Model.UGCElementModel")),
        ["a root of another class"] = () => new(Sprite),
        ["a text for a number"] = () => Forged.Document(new Forged(Sprite, ("Id", "7"))),
        ["a key twice"] = () => new("UGC.Model.UGCModel", ("ElementToTextMap", Forged.Map((1, null), (1, null)))),
        ["one long array many times"] = () => new("UGC.Model.UGCModel", ("ElementTexts", Enumerable.Repeat<object>(Enumerable.Repeat<object>(0, 500).ToArray(), 500).ToArray())),
        ["an object among an action's values"] = () => PropThat(("Fields", Forged.Map(("field", new Forged(Sprite))))),
        ["a stream of nine megabytes"] = () => new("UGC.Model.UGCModel", ("Id", new string('x', 9_000_000))),
    };

    private readonly Runtime runtime = new(new RuntimeOptions().WithGameNames());
    private readonly Warnings warnings = new();

    public DocumentTests()
    {
        ServiceLocator.GetInstance<IInjector>().Register<ILogIt>(new Net.ErrorLog());
        AvatarSetup.Initialize();
    }

    /// <summary>
    /// The test cases are handed over as names and look up their forgery later, so each appears
    /// under a readable name.
    /// </summary>
    public static TheoryData<string> ForgeryNames => [.. Forgeries.Keys];

    public void Dispose() => runtime.Dispose();

    /// <summary>All stored fields of all elements, as a text that can be compared.</summary>
    public static string FieldsOf(UGCModel document) => JsonConvert.SerializeObject(document) +
        JsonConvert.SerializeObject(document.Elements!.OfType<IColorableElementModel>().Select(element => element.GetColors()));

    [Fact]
    public void Every_class_of_element_comes_back_as_it_was_written()
    {
        var written = SampleCreation.Create();
        // The clone of the first element goes last and the avatar element just before it; the
        // assertions below find them by counting from the end.
        written.Elements!.AddRange([new WAYDTextElementModel { Text = "Hygge ☀" }, new CameraElementModel(), new AvatarElementModel(), (UGCElementModel)written.Elements[0].Clone()]);
        // Called for its effect on the document: it notes which texts belong to which element, and
        // that has to be written too.
        written.CollectTexts();

        var read = SerializationUtility.Deserialize<UGCModel>(SerializationUtility.Serialize(written));

        warnings.AssertNone();
        Assert.Equal((2, 1, 3), (read!.Version, read.Elements![0].Version, read.Elements[^2].Version));
        Assert.Equal(FieldsOf(written), FieldsOf(read));
        // The clone shares its colours with the first element, and the reader must restore one
        // shared object, not two equal ones.
        Assert.Same(((GradientQuadElementModel)read.Elements[0]).Colors, ((GradientQuadElementModel)read.Elements[^1]).Colors);
    }

    [Fact]
    public void A_room_keeps_its_props_and_their_actions_in_the_binary_form()
    {
        var json = new RoomModelSerializerV3();
        var room = Room();
        // Gathers the action classes by reflection, so a new one is covered without a change here.
        // It needs a constructor without parameters, or CreateInstance throws.
        var kinds = typeof(RoomAction).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(RoomAction)) && !type.IsAbstract && type != typeof(SendEventAction));
        room.AddProp(new PickupModel { InteractionOptions = [new() { Actions = [.. kinds.Select(kind => (RoomAction)Activator.CreateInstance(kind)!)] }] });

        var read = SerializationUtility.Deserialize<RoomModel>(SerializationUtility.Serialize(room));

        warnings.AssertNone();
        // Both rooms are turned into JSON to compare them, so a member that the binary form drops
        // shows up as a difference in the text.
        Assert.Equal(Encoding.UTF8.GetString(json.SerializeModel(room)), Encoding.UTF8.GetString(json.SerializeModel(read!)));
    }

    [Fact]
    public void Old_documents_are_brought_up_to_date()
    {
        // The green value is not a number, and the result is expected to be plain red, so it must
        // be read as zero.
        var hair = new Forged(
            "SkeletalAvatarItemModel", ("GraphicsKey", "boy_hair_short"), ("Types", new object[] { "hair" }),
            ("Colors", Forged.List(new object[] { new Forged("Old.Color", ("r", 1f), ("g", float.NaN), ("b", 0f), ("a", 1f)) })));
        var pose = new Forged("AvatarAnimationElementModel", ("Name", "wave"));
        // Several members do not fit today's classes: the mood is missing, the id is a word, and
        // an animation stands where a thing to carry belongs. Each is expected to yield a usable
        // default.
        var avatar = new Forged(
            Avatar, ("Mood", null), ("Emote", pose), ("Carriable", pose), ("Id", "seven"),
            ("AvatarModel", new Forged("SkeletalAvatarModel", ("gender", "Boy"), ("TempItems", new object[] { hair }))));
        // Unknown members are skipped. The list holds three slots but claims two, so the null at
        // its end does not count as an element.
        var old = new Forged(
            "UGC.Model.UGCModel", ("Version", 1), ("Unknown", new Forged("Whatever")),
            ("Elements", Forged.List(new object?[] { new Forged(Sprite), avatar, null }, 2)),
            ("ElementToTextMap", Forged.Map((1, new object[] { 1, 2 }), (5, new object[] { 0 }))));

        var read = SerializationUtility.Deserialize<UGCModel>(old.ToBytes());

        warnings.AssertNone();
        // The old map becomes a list by element position. Key 1 gives the second entry, the first
        // element has no texts and gets null, and key 5 is dropped because there are only two
        // elements.
        Assert.Equal("[null,[1,2]]", JsonConvert.SerializeObject(read!.ElementTexts));
        // The old map is emptied once converted. The forged sprite has no scale, which reads as
        // zero.
        Assert.Equal((null, Vector3.Zero), (read.ElementToTextMap, read.Elements![0].Scale));
        var figure = (AvatarElementModel)read.Elements[1];
        Assert.Equal(("default", "idle", "wave", true, ""), (figure.Mood.Name, figure.MoodAnimationState, figure.Emote.Name, figure.Emote.Looped, figure.Carriable!.Name));
        Assert.Equal(("Boy", Color.Red), (figure.VyxAvatarModel!.Gender, ((SimpleVyxAvatarItemModel)figure.VyxAvatarModel.GetItemByType("hair")!).Colors[0]));
    }

    [Fact]
    public void Other_programs_call_their_enumerations_and_screens_as_they_like()
    {
        // The enumeration has a foreign name, so the reader can go only by the number inside it.
        var track = new Forged(Movies + "Tracks.PositionTrackModel", ("Ease", new Forged("Other.Ease", ("value__", (int)Ease.OutQuad))));
        var clip = new Forged(Movies + "MovieClipModel", ("Tracks", Forged.List(new object[] { track })));
        var sprite = new Forged(Sprite, ("Type", new Forged("Other.Kind", ("value__", (int)UGCElementType.Sprite))));
        var movie = new Forged(Movies + "MovieModel", ("Clips", Forged.List(new object[] { clip })), ("Elements", Forged.List(new object[] { sprite })));

        var read = SerializationUtility.Deserialize<MovieModel>(movie.ToBytes())!;

        Assert.Equal((Ease.OutQuad, UGCElementType.Sprite), (((PositionTrackModel)read.Clips![0].Tracks[0]).Ease, read.Elements![0].Type));
        // Neither a foreign screen, nor a class of the system, nor an object in place of a name
        // may be resolved. The action survives with null, and no warning is given.
        foreach (var screen in (object[])["Other.Shop, Other", "System.Diagnostics.Process, System", new Forged("Other.ClassName", ("Data", "SafetyPopup"))])
        {
            var prop = (PropModel)SerializationUtility.Deserialize<UGCModel>(PropThat(("LoadableType", screen)).ToBytes())!.Elements![0];
            Assert.Null(((OpenUIByTypeAction)prop.InteractionOptions![0].Actions![0]).LoadableType);
        }

        warnings.AssertNone();
    }

    [Theory]
    [InlineData("0D02")]
    [InlineData("0E02000000")]
    public void Neighbours_without_texts_may_be_written_as_a_run(string run)
    {
        var single = Convert.ToHexString(SerializationUtility.Serialize(new MovieModel { ElementTexts = [null, null, [0]], TrackTextMap = [null, null, [[1]]] }));
        // The two neighbouring nulls occur in both lists and are swapped for a single entry that
        // covers two.
        var others = Regex.Replace(single, "(?<=0708|5B5D)0A0A(?=09)", run);
        // Each of the two replacements takes out four characters. "0D02" leaves the length as it
        // was, and "0E02000000" adds 6 twice, that is 12.
        Assert.Equal(2 * (run.Length - 4), others.Length - single.Length);

        var read = SerializationUtility.Deserialize<MovieModel>(Convert.FromHexString(others));

        warnings.AssertNone();
        Assert.Equal("[null,null,[0]] [null,null,[[1]]]", $"{JsonConvert.SerializeObject(read!.ElementTexts)} {JsonConvert.SerializeObject(read.TrackTextMap)}");
    }

    [Fact]
    public void The_texts_of_the_record_take_the_place_of_those_in_the_document()
    {
        var (text, widget) = (new UGCTextModel { Text = "A" }, new WidgetElementModel(UGCElementType.WidgetText) { Text = "B" });
        var document = new UGCModel { Elements = [text, new QuadElementModel(), widget] };

        Assert.Equal("A B", string.Join(' ', document.CollectTexts()));
        // One text is given for two places. The second place has none, and its element must become
        // null and not keep "B".
        document.PutTextsBack(["X"]);

        Assert.Equal(("X", null), (text.Text, widget.Text));

        // The places may be empty for an element, too few, or missing altogether. In none of these
        // cases may the words already in the element remain, since they do not come from the
        // record.
        foreach (var places in (int[]?[]?[])[[null, null, []], [], null])
        {
            document.ElementTexts = places;
            text.Text = "unchecked";
            widget.Text = "unchecked";
            document.PutTextsBack(["X"]);
            Assert.Equal((null, null), (text.Text, widget.Text));
        }
    }

    [Theory]
    [MemberData(nameof(ForgeryNames))]
    public void A_forgery_gives_nothing_and_one_warning(string name)
    {
        // Built outside the measurement, so that only the reading counts towards the limit and not
        // the making of a large forgery.
        var bytes = Forgeries[name]().ToBytes();

        Assert.Null(Cheaply(bytes, SerializationUtility.Deserialize<UGCModel>));
        Assert.Single(warnings);
    }

    [Fact]
    public void A_record_that_claims_two_gigabytes_is_refused_before_they_are_reserved()
    {
        var bytes = new PgcData { Content = [1] }.ToBson();
        // A BSON document opens with four bytes of length, then come one byte for the kind of
        // member and its name with a closing zero. That makes 4 + 1 + 8 = 13, where the length of
        // the content begins.
        BitConverter.GetBytes(int.MaxValue - 100).CopyTo(bytes, "....\u0005Content\0".Length);

        Assert.IsType<InvalidDataException>(Cheaply(bytes, forged => Record.Exception(() => forged.BsonConvert<PgcData>())));
    }

    [Fact]
    public void However_a_document_is_damaged_it_gives_a_creation_or_one_warning()
    {
        var document = SampleCreation.Create();
        document.Elements!.AddRange(Room().Elements!);
        document.CollectTexts();
        var survivors = 0;

        foreach (var bytes in Mutations.Of(SerializationUtility.Serialize(document), 10_000))
        {
            // Cleared in each round, because the count below has to belong to this one damaged
            // copy.
            warnings.Clear();
            var read = Cheaply(bytes, SerializationUtility.Deserialize<UGCModel>);

            // A reader may give a document or a warning, but not both and not neither.
            Assert.Equal(read is null ? 1 : 0, warnings.Count);
            Assert.All(read?.Elements ?? [], element => Assert.True(float.IsFinite(element.Position.X) && float.IsFinite(element.Scale.Y)));
            survivors += read is null ? 0 : 1;
        }

        // Guards the test itself: if nearly all copies survived or nearly all failed, one of the
        // two outcomes would hardly have been tried.
        Assert.InRange(survivors, 500, 9_500);
    }

    [Fact]
    public void However_a_record_or_a_room_is_damaged_reading_it_stays_cheap()
    {
        var record = new PgcData { Content = new byte[40], InternalDataType = "PgcV1", Texts = ["Hi ☀", null], AdditionalData = new() { ["duration"] = "9" } };
        // Exceptions are welcome here and are caught by Record.Exception. The only demand is that
        // reading reserves little memory before it gives up.
        foreach (var bytes in Mutations.Of(record.ToBson(), 10_000))
            Cheaply(bytes, forged => Record.Exception(() => forged.BsonConvert<PgcData>()));

        foreach (var serializer in (IRoomModelSerializer[])[new RoomModelSerializerV2(), new RoomModelSerializerV3()])
        {
            foreach (var bytes in Mutations.Of(serializer.SerializeModel(Room()), 3_000))
                Cheaply(bytes, forged => Record.Exception(() => serializer.DeserializeModel(forged)));
        }
    }

    /// <summary>
    /// The second case names a class that exists and may be an element, but by its name in the
    /// program and not by its stored one, and that is refused too. The third tries the root instead
    /// of an element.
    /// </summary>
    [Theory]
    [InlineData("""{ "Elements": [{ "$type": "System.Diagnostics.Process, System.Diagnostics.Process" }] }""")]
    [InlineData("""{ "Elements": [{ "$type": "Vyx2.Creations.CameraElementModel, Vyx2" }] }""")]
    [InlineData("""{ "$type": "System.IO.FileInfo, System.Private.CoreLib" }""")]
    public void A_room_names_no_class_outside_the_table(string json) =>
        Assert.ThrowsAny<JsonException>(() => new RoomModelSerializerV3().DeserializeModel(Encoding.UTF8.GetBytes(json)));

    [Fact]
    public void A_home_opens_although_its_furniture_names_screens_and_events_of_another_program()
    {
        // With two dollar signs only doubled braces insert a value, so the single braces of the
        // JSON can stand as they are.
        var home = $$"""
            { "Elements": [{ "$type": "IsometricRoom.Model.PropModel, Other", "AssetName": "bench", "InteractionOptions": [{ "Actions": [
                { "$type": "{{Actions}}OpenUIByTypeAction, Other", "LoadableType": "Other.Shop, Other" },
                { "$type": "{{Actions}}SendEventAction, Other", "EventType": "Other.Event, Other", "ParameterTypes": ["Other.Kind, Other"], "Parameters": [1] }] }] }] }
            """;

        var prop = (PropModel)new RoomModelSerializerV3().DeserializeModel(Encoding.UTF8.GetBytes(home))!.Elements!.Single();

        var actions = prop.InteractionOptions![0].Actions!;
        // Names that cannot be resolved cost only the screen and the event. The bench and both of
        // its actions must still be there.
        Assert.Equal(("bench", null, null), (prop.AssetName, ((OpenUIByTypeAction)actions[0]).LoadableType, ((SendEventAction)actions[1]).EventType));
    }

    /// <summary>
    /// The fields of the last action hold a number, a text and a truth value, so different kinds of
    /// loose values pass through the serializers.
    /// </summary>
    private static RoomModel Room()
    {
        RoomAction[] actions =
        [
            new WalkToCoordinatesAction { Pos = Vector3.One },
            new PlayAvatarAnimationAction { Name = "sit", Looped = true },
            new OpenUIByTypeAction { Fields = { ["a"] = 1, ["b"] = "two", ["c"] = true } },
        ];
        return new RoomModel { Name = "Home", Elements = [new PropModel { AssetName = "bench", Colors = ["FF0000FF"], InteractionOptions = [new() { Actions = actions }] }] };
    }

    /// <summary>
    /// Wraps one member in the layers from document to action, so a test states only the member it
    /// is about.
    /// </summary>
    private static Forged PropThat((string, object?) member) => Forged.Document(new Forged(
        "IsometricRoom.Model.PropModel",
        ("InteractionOptions", new object[] { new Forged(Actions + "InteractionOption", ("Actions", new object[] { new Forged(Actions + "OpenUIByTypeAction", member) })) })));

    /// <summary>Work that reserves little cannot take long either, and unlike time it does not depend on the machine.</summary>
    private static T Cheaply<T>(byte[] bytes, Func<byte[], T> read)
    {
        // The counter belongs to the current thread, so read has to do its work on this thread and
        // before it returns; what other threads reserve would go unnoticed.
        var before = GC.GetAllocatedBytesForCurrentThread();
        var result = read(bytes);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 8_000_000);
        return result;
    }
}
