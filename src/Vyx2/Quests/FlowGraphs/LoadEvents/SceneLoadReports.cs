using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>Tells flow graphs of every scene that loads, once for all of them together.</summary>
internal static class SceneLoadReports
{
    private static readonly StaticState<bool> HasStarted = new(() => false);

    /// <summary>Called by each object that runs flow graphs.</summary>
    public static void Start()
    {
        if (HasStarted.Value)
            return;

        HasStarted.Value = true;
        App.Scenes.Loaded += scene =>
        {
            FlowEvents.Raise(VYXEvents.SceneLoaded, scene.Name);
            if (LastChatRoomRequest.Value is { } request)
                FlowEvents.Raise(VYXEvents.ChatroomEntered, request.LoadMode == LoadMode.UGC ? ChatRoomKind.Ugc : ChatRoomKind.Asset);
            _ = ReportRoom(scene);
        };
    }

    /// <summary>Waits for the map, which knows what kind of room the player went to, for as long as he is there.</summary>
    private static async Task ReportRoom(Scene scene)
    {
        var roomId = LastChatRoomRequest.Value?.ResourceName;
        while (WorldMapLoader.Config is null && scene.IsLoaded)
            await App.Loop.EndOfFrame();
        if (WorldMapLoader.Config is null)
            return;

        var button = Array.Find(WorldMapLoader.Config.Buttons, button => button.RoomId == roomId);
        FlowEvents.Raise(VYXEvents.ChatroomLoaded, button?.ChatroomType ?? ChatroomTypes.None);
    }
}
