/*
 * Checks the event units of flows directly, without a graph or a machine. Listen gives each unit a
 * name that is written down whenever it triggers, and LoadPlaza loads an empty scene and steps the
 * loop so that waiting units can react. LastChatRoomRequest and WorldMapLoader.Config are static
 * and decide which kind of room is reported.
 */
using Vyx2.Quests;
using Vyx2.Rooms;

namespace Vyx2.Tests;

public sealed class LoadEventTests : IDisposable
{
    private readonly TemporaryContent content = new();
    private readonly List<string> triggered = [];

    public LoadEventTests() => content.Write("scenes/Plaza.json", """{ "objects": [] }""");

    public void Dispose() => content.Dispose();

    [Fact]
    public void Each_waiting_place_hears_of_a_scene_once()
    {
        Listen("first", new SceneLoadedEvent { TargetSceneName = "Plaza" });
        Listen("second", new SceneLoadedEvent { TargetSceneName = "Plaza" });
        Listen("other", new SceneLoadedEvent { TargetSceneName = "Beach" });
        var finished = new SceneLoadedEvent { TargetSceneName = "Plaza" };
        Listen("finished", finished);
        // Stopped before the scene loads, so this unit must stay silent although its name fits.
        finished.StopListening();

        LoadPlaza();

        Assert.Equal(["first", "second"], triggered);
    }

    [Fact]
    public void The_kind_of_room_is_told_when_the_map_knows_it()
    {
        LastChatRoomRequest.Value = new JoinChatRoomRequest { ResourceName = "room-7" };
        Listen("beach", new ChatroomLoadedEvent { TargetChatroomName = ChatroomTypes.Beach });
        // Without a target this unit does not mean any room: it stays silent for the beach and
        // triggers when there is no room request.
        Listen("none", new ChatroomLoadedEvent());
        LoadPlaza();
        // The scene is loaded a second time while the kind of room is still unknown; even so,
        // "beach" may come just once when the map is there.
        App.Scenes.Unload(App.Scenes.Find("Plaza")!);
        LoadPlaza();
        Assert.Empty(triggered);

        WorldMapLoader.Config = new WorldMapConfig { Buttons = [new() { RoomId = "room-7", ChatroomType = ChatroomTypes.Beach }] };
        // One step is enough for the waiting unit to see the new map.
        content.Runtime.Loop.Step(0.02);
        Assert.Equal(["beach"], triggered);

        LastChatRoomRequest.Value = null;
        LoadPlaza();
        Assert.Equal(["beach", "none"], triggered);
    }

    [Fact]
    public void Screens_and_views_are_told_apart_by_their_names()
    {
        Listen("shop view", new ViewLoadedVSEvent { TargetViewTemplateName = "Shop" });
        Listen("any view", new ViewLoadedVSEvent());
        // Unlike a view event, a screen event without a target hears nothing, so "no screen" is
        // missing from the result.
        Listen("no screen", new UiLoadedEvent());
        Listen("shop screen", new UiLoadedEvent { TargetUiId = "shop" });

        FlowEvents.Raise(VYXEvents.ViewLoaded, "ShopPopup Copy");
        FlowEvents.Raise(VYXEvents.ViewLoaded, "Wardrobe");
        FlowEvents.Raise(VYXEvents.UiLoaded, "shop");

        Assert.Equal(["shop view", "any view", "any view", "shop screen"], triggered);
    }

    private void Listen(string name, FlowEventUnit unit)
    {
        unit.Triggered += () => triggered.Add(name);
        unit.StartListening();
    }

    private void LoadPlaza()
    {
        App.Scenes.Load("Plaza");
        // The load and the units that wait for it need steps of the loop to get on; loading alone
        // does not finish them.
        for (var i = 0; i < 5; i++)
            content.Runtime.Loop.Step(0.02);
    }
}
