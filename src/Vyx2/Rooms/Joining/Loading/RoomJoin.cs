/*
 * Loads the room's scene and connects to its server side by side, then brings the avatar in. Run
 * leaves the old room and renews the season first, Load waits for both sequences under one
 * deadline, and Enter works with the controller and the connection that they have left in their
 * properties. An instance serves one join, since the sequences keep their results.
 */
using Vyx2.Quests;

namespace Vyx2.Rooms;

/// <summary>Takes the player from a reservation into the room. If one step fails or takes too long, all others are cancelled.</summary>
internal sealed class RoomJoin(JoinChatRoomResponse response, string? previousRoomType)
{
    private readonly LoadChatRoomSceneSequence scene = new(response);
    private readonly ConnectToGameServerSequence server = new(response.ConnectionInfo);

    public async Task<RoomEntry> Run(CancellationToken token)
    {
        using var loading = CancellationTokenSource.CreateLinkedTokenSource(token);
        try
        {
            // The old room must be left first, or the server would see the player in two rooms at once.
            CurrentMultiplayerChatRoom.Value?.LeaveServer();
            await RunningSeason.Renew(response.IsSeasonOver, loading.Token);
            if (await Load(loading))
            {
                // Takes the caller's token, because Load has by now cancelled loading to end its
                // wait for the deadline.
                await Enter(scene.ChatroomController!, token);
                return new RoomEntry(HasEntered: true);
            }
        }
        catch (RoomEntryException e)
        {
            Log.Warning(e.Message);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "A room could not be loaded");
        }
        catch (OperationCanceledException)
        {
            // Handled below like any other failed join.
        }

        loading.Cancel();
        // The server may have let the player in before the scene failed, and that connection would
        // otherwise stay open.
        server.Service?.Disconnect();
        return new RoomEntry(IsUnanswered: !server.IsRefused);
    }

    private async Task<bool> Load(CancellationTokenSource loading)
    {
        List<Task<bool>> sequences = [scene.Execute(loading.Token), server.Execute(loading.Token)];
        // Must start after server.Execute, which sets Deadline before its first wait. The
        // condition reads it anew each time, so another connection attempt also gives the scene
        // more time.
        var deadline = App.Loop.Until(() => App.Clock.RealTime > server.Deadline, loading.Token);
        while (sequences.Count > 0)
        {
            if (await Task.WhenAny([deadline, .. sequences]) is not Task<bool> ended || ended == deadline)
            {
                // Cancelling loading ends the wait for the deadline too, and that must not be
                // logged as a timeout.
                loading.Token.ThrowIfCancellationRequested();
                throw new RoomEntryException($"The room {response.ResourceName} took too long to load.");
            }

            if (!await ended)
                return false;

            sequences.Remove(ended);
        }

        loading.Cancel();
        return true;
    }

    private async Task Enter(ChatRoomController room, CancellationToken token)
    {
        room.CurrentLoadMode = response.LoadMode;
        room.CurrentRoomType = response.LoadMode == LoadMode.UGC ? response.UgcInfo?.Id : response.ResourceName;
        await room.PopulatePickups();
        await room.EnterChatroom(server.Service!, previousRoomType, token);
    }
}
