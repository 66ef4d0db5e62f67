using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>Tells flow graphs about each loaded scene.</summary>
internal static class SceneLoadReports
{
    private static readonly StaticState<bool> HasStarted = new(() => false);

    /// <summary>Starts the reports. Called by every object that runs flow graphs; only the first call has an effect.</summary>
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

    /// <summary>Reports the kind of room. Only the world map knows it, so this waits until the map has loaded or the scene is left.</summary>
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
