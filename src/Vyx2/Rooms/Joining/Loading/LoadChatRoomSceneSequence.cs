namespace Vyx2.Rooms;

/// <summary>Loads a room's scene and the props in it.</summary>
public sealed class LoadChatRoomSceneSequence(JoinChatRoomResponse response)
{
    public RoomViewer? RoomViewer { get; private set; }

    public ChatRoomController? ChatroomController { get; private set; }

    public async Task<bool> Execute(CancellationToken token)
    {
        var arrival = await Managers.SceneManager.ChangeTo(response.Scene, token);
        if (arrival.RelatedContext is not ChatRoomSceneContext { RoomViewer: { } viewer } context)
            return false;

        (RoomViewer, ChatroomController) = (viewer, context.Controller);
        EventBus.Instance.Publish(new SetLoadingScreenDebugText());
        var hasFailed = false;
        viewer.OnRoomLoadingError += () => hasFailed = true;
        await (response.LoadMode == LoadMode.UGC ? viewer.Load(response.UgcInfo!, token) : viewer.LoadFromAsset(response.ResourceName!, token));

        // Doors and the place where players appear are known only when the props have loaded.
        await App.Loop.Until(() => hasFailed || viewer.RoomLoaded, token);
        return !hasFailed;
    }
}
