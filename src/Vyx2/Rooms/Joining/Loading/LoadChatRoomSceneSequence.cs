namespace Vyx2.Rooms;

/// <summary>Changes to the scene of a room and has its viewer load what stands in it.</summary>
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

        // Before its props stand, a room knows neither its doors nor where players appear.
        await App.Loop.Until(() => hasFailed || viewer.RoomLoaded, token);
        return !hasFailed;
    }
}
