/*
 * Checks how rooms and their props are read from stored files of versions 1 to 3, and from the
 * text kept in a scene's PropInfo. Tests take a serializer from RoomModelSerializerFactory, for a
 * round trip or by way of Read and ReadAction. The versions differ in strictness: version 2 drops
 * or logs several things it cannot use, while version 3 fails on a type that does not belong where
 * it stands. The last test holds the RoomActionForm table against the action classes.
 */
using System.Numerics;
using System.Reflection;
using System.Text;
using ContentFormat;
using Newtonsoft.Json;
using Vyx2.Core;
using Vyx2.Rooms;

namespace Vyx2.Tests.Rooms;

public sealed class StoredRoomTests : IDisposable
{
    /// <summary>
    /// Stored files name the action classes under this prefix, which is not their namespace in the
    /// program.
    /// </summary>
    private const string Actions = "IsometricRoom.RoomObjects.Actions";

    private readonly Runtime runtime = new();
    private readonly RecordingLog log = RecordingLog.Install();

    public void Dispose() => runtime.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_home_comes_back_with_its_furniture_colours_and_actions(int version)
    {
        var sofa = new PropModel { AssetName = "sofa", Position = new Vector3(1f, 0f, -2.5f), Flippability = Flippability.Clockwise };
        // Colours are stored as RGBA in hexadecimal: an alpha of 0.2 is 51 of 255, hence the 33 at
        // the end.
        sofa.SetColors([Color.Red, new Color(0f, 0f, 1f, 0.2f)]);
        sofa.InteractionOptions = [new() { FreePropWhenDone = true, Actions = [new WalkToCoordinatesAction { Type = ActionType.WalkToCoordinates, Pos = Vector3.UnitX }] }];
        var home = new RoomModel { Template = "home_loft", LeftBound = -7f };
        // Takes id 0, so the sofa gets id 1 and stands at index 1 when the room is read.
        home.AddProp(new PropModel());
        home.AddProp(sofa);

        var serializer = RoomModelSerializerFactory.GetSerializer(version);
        var read = serializer.DeserializeModel(serializer.SerializeModel(home))!;

        Assert.Equal(("home_loft", -7f, 1, 1), (read.Template, read.LeftBound, read.Version, read.HighestPropId));
        var prop = Assert.IsType<PropModel>(read.Elements![1]);
        Assert.Equal((1, 2, "sofa", sofa.Position, Flippability.Clockwise), (prop.Id, prop.Version, prop.AssetName, prop.Position, prop.Flippability));
        Assert.Equal(["FF0000FF", "0000FF33"], prop.Colors);
        Assert.Equal(Color.Red, prop.GetColors()[0]);
        var option = Assert.Single(prop.InteractionOptions!);
        Assert.True(option is { FreePropWhenDone: true, InterruptOther: true });
        Assert.Equal(Vector3.UnitX, Assert.IsType<WalkToCoordinatesAction>(Assert.Single(option.Actions!)).Pos);
        // An error can be logged without failing the read, so the log has to be checked as well.
        Assert.Empty(log.Exceptions);
    }

    /// <summary>
    /// The version 2 files hold no HighestPropId, so the next id follows from the elements: 9 gives
    /// 10, and an empty list gives 0. In version 3 the stored 20 wins over the 4 of the prop
    /// present, so ids once given to removed props do not return.
    /// </summary>
    [Theory]
    [InlineData(2, """{ "Elements": [{ "Id": 4 }, { "Id": 9 }] }""", 10)]
    [InlineData(2, """{ "Elements": [] }""", 0)]
    [InlineData(3, """{ "HighestPropId": 20, "Elements": [{ "$type": "IsometricRoom.Model.PickupModel, Other", "Id": 4 }] }""", 21)]
    public void A_new_prop_gets_an_id_that_no_other_had(int version, string file, int id)
    {
        var prop = new PropModel();
        Read(version, file)!.AddProp(prop);
        Assert.Equal(id, prop.Id);
    }

    [Theory]
    [InlineData("[]")]
    [InlineData("no json")]
    [InlineData("""{ "Elements": {} }""")]
    public void Version_2_gives_no_room_without_a_list_of_elements(string file) => Assert.Null(Read(2, file));

    [Fact]
    public void Version_2_drops_what_it_cannot_use_and_never_looks_a_class_up()
    {
        var prop = (PropModel)Read(2, """
            { "Elements": [{ "MaxUsers": "many", "InteractionOptions": [{ "Actions": [{ "Name": "x" }, { "Type": 22, "EventType": "Zephra.Core.LogoutEvent" }] }] }] }
            """)!.Elements![0];

        // Single proves that the action without a Type was dropped; the other one stays, but its
        // event name is read as null.
        Assert.Null(Assert.IsType<SendEventAction>(Assert.Single(prop.InteractionOptions![0].Actions!)).EventType);
        Assert.Contains("Can't convert many to System.Int32. Property name: MaxUsers", log.Contexts);
        // Not everything is dropped: action type 7 and an element that is a number end the read
        // with an exception.
        Assert.Throws<KeyNotFoundException>(() => Read(2, """{ "Elements": [{ "InteractionOptions": [{ "Actions": [{ "Type": 7 }] }] }] }"""));
        Assert.Throws<InvalidDataException>(() => Read(2, """{ "Elements": [5] }"""));
    }

    /// <summary>
    /// The rows are a framework class, an action under a name without the stored prefix, a room in
    /// the place of an action, a prop as a parameter, and a list as a field value.
    /// </summary>
    [Theory]
    [InlineData("""{ "$type": "System.IO.FileInfo, System.Private.CoreLib", "fileName": "x" }""")]
    [InlineData("""{ "$type": "Vyx2.Rooms.GoToRoomAction, Vyx2" }""")]
    [InlineData("""{ "$type": "IsometricRoom.Model.RoomModel, Vyx2" }""")]
    [InlineData($$"""{ "$type": "{{Actions}}.SendEventAction, Vyx2", "Parameters": [{ "$type": "IsometricRoom.Model.PropModel, Vyx2" }] }""")]
    [InlineData($$"""{ "$type": "{{Actions}}.OpenUIByTypeAction, Vyx2", "Fields": { "a": [1] } }""")]
    public void A_forged_action_fails_the_read(string action) => Assert.Throws<JsonSerializationException>(() => ReadAction(action));

    /// <summary>Homes may come from other programs, whose names say nothing here.</summary>
    [Fact]
    public void A_name_that_is_not_listed_stands_for_no_class()
    {
        var send = (SendEventAction)ReadAction($$"""
            { "$type": "{{Actions}}.SendEventAction, Vyx2", "EventType": "Zephra.Core.LogoutEvent, Zephra", "ParameterTypes": ["System.Diagnostics.Process"] }
            """);
        // The next test reads this name as an event, but it is no listed loadable, so here it
        // gives null.
        var open = (OpenUIByTypeAction)ReadAction($$"""{ "$type": "{{Actions}}.OpenUIByTypeAction, Vyx2", "LoadableType": "ChatroomShopManagerEvent" }""");

        // The unknown parameter type stays as a null entry, so the list keeps its length.
        Assert.Equal((null, null, null), (send.EventType, Assert.Single(send.ParameterTypes!), open.LoadableType));
    }

    [Fact]
    public void A_listed_event_is_read_with_its_parameters()
    {
        var send = (SendEventAction)ReadAction($$"""
            { "$type": "{{Actions}}.SendEventAction, Vyx2", "EventType": "Old.ChatroomShopManagerEvent, Old", "ParameterTypes": ["System.Int32"], "Parameters": [1] }
            """);

        // The last part of the event's name decides; the namespace and assembly called Old do not
        // matter. The parameter is 1L because Json.NET reads whole numbers as long, whatever
        // ParameterTypes says.
        Assert.Equal((typeof(ChatroomShopManagerEvent), typeof(int), 1L), (send.EventType, send.ParameterTypes![0], send.Parameters![0]));
    }

    [Fact]
    public void The_first_form_of_a_scenes_prop_keeps_only_actions_each_in_its_place()
    {
        var info = new SceneObject().AddComponent<PropInfo>();
        // InterruptOther is false here yet must come out true, as the actions alone are kept. The
        // empty action stays as Undefined, so the one after it keeps its index, and the option
        // without actions gets an empty list.
        info.SerializedInteractionOptions = """[{ "InterruptOther": false, "Actions": [{}, { "Type": 26, "Seconds": 2 }] }, {}]""";

        var options = info.GeneratePropModel().InteractionOptions!;

        Assert.True(options is [{ InterruptOther: true, Actions: [{ Type: ActionType.Undefined }, WaitForSecondsAction { Seconds: 2f, WaitToFinish: true }] }, { Actions: [] }]);
    }

    [Fact]
    public void The_packer_knows_the_actions_as_they_are()
    {
        // The first value is Undefined, which has no form.
        Assert.Equal(Enum.GetValues<ActionType>()[1..].Select(type => ((int)type, type.ToString())), RoomActionForm.All.Select(form => (form.Number, form.Name)));
        foreach (var form in RoomActionForm.All)
        {
            var type = RoomActionFactory.Create((ActionType)form.Number).GetType();
            Assert.Equal(type.GetCustomAttribute<StoredNameAttribute>()!.Name, form.StoredName);
            // Both sides are sorted, so order does not matter, but a public field added to a class
            // and not to its form, or the reverse, fails here.
            Assert.Equal(type.GetFields().Select(field => field.Name).Except([nameof(RoomAction.Type)]).Order(), form.Fields.Keys.Order());
            // Works one way: a class with the attribute needs a local form, while a form may be
            // local without it.
            Assert.True(form.IsLocal || !type.IsDefined(typeof(AlwaysLocalAttribute)), form.Name);
        }
    }

    private static RoomModel? Read(int version, string file) => RoomModelSerializerFactory.GetSerializer(version).DeserializeModel(Encoding.UTF8.GetBytes(file));

    /// <summary>
    /// Wraps the action in the smallest version 3 room that holds one and unpacks it again, so a
    /// read that fails throws from here.
    /// </summary>
    private static RoomAction ReadAction(string action) =>
        ((PropModel)Read(3, $$"""{ "Elements": [{ "$type": "IsometricRoom.Model.PropModel, Vyx2", "InteractionOptions": [{ "Actions": [{{action}}] }] }] }""")!.Elements![0])
        .InteractionOptions![0].Actions![0];
}
