/*
 * Runs flows written as JSON and compares the notes they leave. Write wraps the flows in a
 * FlowGraph and stores it as content; Run builds a FlowMachine that loads this graph and lets
 * frames pass so that it starts. After that, tests raise events through FlowEvents, load scenes or
 * turn the Turnstile, and read Notes. The last test loads damaged graphs directly, without a
 * machine, and checks the error.
 */
using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.Tests.UI;

namespace Vyx2.Tests.Quests;

public sealed class FlowGraphTests : ScreenFixture
{
    /// <summary>
    /// Reached through a static member, so all machines of a test write to the same list and its
    /// order holds across flows.
    /// </summary>
    private static List<string> Notes => Note.Taken.Value;

    [Fact]
    public void A_flow_goes_line_by_line_takes_its_ways_and_waits()
    {
        // The condition Yes holds and takes "then"; MultiOr over two false values fails and,
        // having no "else", goes on to the next line. The flow then waits at the Turnstile.
        Run("""
            { "on": "GraphStarted", "do": [
              { "do": "Note", "Text": "start", "id": "first" },
              { "if": { "get": "Yes" }, "then": [{ "do": "Note", "Text": "yes" }], "else": [{ "do": "Note", "Text": "no" }] },
              { "if": { "get": "MultiOr", "_az": [false, false] }, "then": [{ "do": "Note", "Text": "never" }] },
              { "do": "Turnstile", "second": [{ "do": "Note", "Text": "out" }] },
              { "do": "Note", "Text": "#first.Last" },
              { "go": "first" }
            ] }
            """);

        Script.RunFrames(2);
        Assert.Equal(["start", "yes"], Notes);

        // The first turn goes on below the Turnstile: "#first.Last" repeats "start", the text that
        // the first note left, and "go" returns to the top. That adds "start" and "yes" again
        // before the flow waits once more.
        Turnstile.Turn();
        Script.RunFrames(2);
        Assert.Equal(["start", "yes", "start", "start", "yes"], Notes);

        // The second turn takes the branch "second", which ends there: one note is added to the
        // five, and the jump back is not reached.
        Turnstile.Turn();
        Script.RunFrames(2);
        Assert.Equal("out", Notes[^1]);
        Assert.Equal(6, Notes.Count);
    }

    [Fact]
    public void A_flow_can_depend_on_how_far_a_quest_or_a_registration_is()
    {
        // Two of three parts are completed, so the progress is 2 and the target 3. "two" passes
        // its condition and "all" does not.
        QuestManager.GetQuest("pie").Parts.AddRange([new Quest("apples") { Completed = true }, new Quest("nuts") { Completed = true }, new Quest("berries")]);

        Run("""
            { "on": "GraphStarted", "do": [
              { "if": { "get": "IsAtLeast", "Value": { "get": "QuestProgress", "QuestIdString": "pie" }, "Least": 2 }, "then": [{ "do": "Note", "Text": "two" }] },
              { "if": { "get": "IsAtLeast", "Value": { "get": "QuestProgress", "QuestIdString": "pie" }, "Least": { "get": "QuestTargetUnit", "QuestIdString": "pie" } }, "then": [{ "do": "Note", "Text": "all" }] },
              { "if": { "get": "IsAtLeast", "Value": { "get": "GetCurrencyBalanceUnit", "CurrencyType": "soft" }, "Least": 1 }, "else": [{ "do": "Note", "Text": "poor" }] },
              { "if": { "get": "IsRegistrationState", "Value": { "get": "GetRegistrationState" }, "State": "Undefined" }, "then": [{ "do": "Note", "Text": "guest" }] }
            ] }
            """);

        Assert.Equal(["two", "poor", "guest"], Notes);
    }

    [Fact]
    public void Events_start_the_flows_whose_filters_they_pass()
    {
        // A filter that is left out lets everything pass, so the second flow hears both views.
        // "Shop" also accepts "ShopPopup Copy", so view names are not compared for equality.
        Run("""
            { "on": "ViewLoadedVSEvent", "TargetViewTemplateName": "Shop", "do": [{ "do": "Note", "Text": "shop view" }] },
            { "on": "ViewLoadedVSEvent", "do": [{ "do": "Note", "Text": "any view" }] },
            { "on": "UiLoadedEvent", "TargetUiId": "shop", "do": [{ "do": "Note", "Text": "shop screen" }] },
            { "on": "QuestProgressed", "QuestIdString": "daily", "IsPrefix": true, "id": "daily", "do": [{ "do": "Note", "Text": "#daily.questIdString" }] },
            { "on": "OnIntroQuestCompleteEvent", "Quest": "intro_quest_2022_play", "do": [{ "do": "Note", "Text": "played" }] },
            { "on": "ConversationResultEvent", "Conversation ID": "hello", "Type": "DeclineQuest", "id": "no", "do": [{ "do": "Note", "Text": "#no.eventData" }] },
            { "on": "ChatRoomEnteredEvent", "TargetKind": "Ugc", "do": [{ "do": "Note", "Text": "home" }] }
            """);

        FlowEvents.Raise(VYXEvents.ViewLoaded, "ShopPopup Copy");
        FlowEvents.Raise(VYXEvents.ViewLoaded, "Wardrobe");
        FlowEvents.Raise(VYXEvents.UiLoaded, "shop");
        // IsPrefix lets "daily" accept this longer id, and "#daily.questIdString" hands on the id
        // that was raised, not the filter.
        FlowEvents.Raise(VYXEvents.QuestProgressed, "daily_greet");
        // A different quest from the one the filter names, so it must leave no note.
        FlowEvents.Raise(VYXEvents.QuestCompleted, ("intro_quest_2022_explore", (1, 2, 3)));
        FlowEvents.Raise(VYXEvents.QuestCompleted, ("intro_quest_2022_play", (1, 2, 3)));
        // Same conversation but the wrong type, so it is filtered out. The next event passes and
        // its third value, "maybe", becomes the note.
        FlowEvents.Raise(VYXEvents.ConversationResult, ("hello", ConversationEventType.AcceptQuest, "yes"));
        FlowEvents.Raise(VYXEvents.ConversationResult, ("hello", ConversationEventType.DeclineQuest, "maybe"));
        FlowEvents.Raise(VYXEvents.ChatroomEntered, ChatRoomKind.Asset);
        FlowEvents.Raise(VYXEvents.ChatroomEntered, ChatRoomKind.Ugc);

        Assert.Equal(["shop view", "any view", "any view", "shop screen", "daily_greet", "played", "maybe", "home"], Notes);
    }

    [Fact]
    public void Each_machine_hears_of_a_scene_once_and_of_the_room_when_the_map_knows_it()
    {
        WriteContent("scenes/Plaza.json", """{ "objects": [] }""");
        // The room is known by its resource name alone; the world map has to translate "room-7"
        // into a kind of room.
        LastChatRoomRequest.Value = new JoinChatRoomRequest { ResourceName = "room-7" };
        var gone = Run("""{ "on": "SceneLoadedEvent", "TargetSceneName": "Plaza", "do": [{ "do": "Note", "Text": "gone" }] }""");
        Run("""
            { "on": "SceneLoadedEvent", "TargetSceneName": "Plaza", "do": [{ "do": "Note", "Text": "plaza" }] },
            { "on": "ChatroomLoadedEvent", "TargetChatroomName": "Beach", "do": [{ "do": "Note", "Text": "beach" }] }
            """);
        // Destroyed before the scene loads, so this machine must have stopped listening and "gone"
        // must not appear.
        gone.DestroyNow();

        App.Scenes.Load("Plaza");
        Script.RunFrames(5);
        // The scene is reported once although several frames pass. The room is not reported yet,
        // because the map has no entry for it.
        Assert.Equal(["plaza"], Notes);

        // The waiting event looks at the map again in later frames, so "beach" follows without
        // another scene load.
        WorldMapLoader.Config = new WorldMapConfig { Buttons = [new() { RoomId = "room-7", ChatroomType = ChatroomTypes.Beach }] };
        Script.RunFrames();
        Assert.Equal(["plaza", "beach"], Notes);
    }

    [Fact]
    public void A_flow_that_starts_itself_is_stopped_and_the_others_go_on()
    {
        // The step Again sets off the flow it stands in, which would go on without end. The run
        // has to be cut off with a reported exception, and the second flow of the same graph must
        // still answer its event afterwards.
        Run("""
            { "on": "QuestsFetchedUnit", "do": [{ "do": "Again" }] },
            { "on": "BalanceChangedUnit", "do": [{ "do": "Note", "Text": "money" }] }
            """);

        FlowEvents.Raise(VYXEvents.QuestsFetched);
        Script.RunFrames();
        FlowEvents.Raise(VYXEvents.BalanceChanged);

        Assert.Contains(Reported.Exceptions, problem => problem.Message.Contains("circles", StringComparison.Ordinal));
        Assert.Equal(["money"], Notes);
    }

    /// <summary>
    /// In order: an unknown event, an unknown field, a reference to a missing id, a truth value
    /// where text is needed, a jump to a missing id, a step that lacks its ConversationPopup, and
    /// an unknown quest. The second value must appear in the message, so that the author can find
    /// the slip.
    /// </summary>
    [Theory]
    [InlineData("""{ "on": "Nothing", "do": [] }""", "Nothing")]
    [InlineData("""{ "on": "GraphStarted", "do": [{ "do": "Note", "Txt": "a" }] }""", "Txt")]
    [InlineData("""{ "on": "GraphStarted", "do": [{ "do": "Note", "Text": "#nobody.result" }] }""", "nobody")]
    [InlineData("""{ "on": "GraphStarted", "do": [{ "do": "Note", "Text": { "get": "Yes" } }] }""", "String")]
    [InlineData("""{ "on": "GraphStarted", "do": [{ "go": "nowhere" }] }""", "nowhere")]
    [InlineData("""{ "on": "GraphStarted", "do": [{ "do": "CloseConversation" }] }""", "ConversationPopup")]
    [InlineData("""{ "on": "QuestAcceptedEvent", "TargetQuestId": "intro_quest_1999", "do": [] }""", "intro_quest_1999")]
    public void A_slip_of_the_pen_is_refused_with_its_line(string flow, string named)
    {
        var name = Write(flow);

        var problem = Assert.Throws<DamagedContentException>(() => App.Resources.Load<FlowGraph>(name));

        Assert.Contains(name + ".json, line 4", problem.Message, StringComparison.Ordinal);
        Assert.Contains(named, problem.Message, StringComparison.Ordinal);
    }

    /// <summary>
    /// Returns the machine so that a test can destroy it. The frames must pass before events are
    /// raised, since the machine starts in them.
    /// </summary>
    private SceneObject Run(string flows)
    {
        var name = Write(flows);
        var template = Template.Parse($$"""{ "components": [{ "type": "FlowMachine", "fields": { "graphs": ["{{name}}"] } }] }""", "machine");
        var machine = template.Instantiate();
        Script.RunFrames();
        return machine;
    }

    private string Write(string flows)
    {
        // The name is made from the length of the text, so two graphs in one test need texts of
        // different lengths to get files of their own.
        var name = $"config/graph_{flows.Length}";
        WriteContent(name + ".json", $$"""
            { "type": "FlowGraph",
              "fields": {
                "flows": [
            {{flows}}
            ] } }
            """);
        return name;
    }
}
