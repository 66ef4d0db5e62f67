using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>Ends the furnishing of a home without saving, once the player has agreed to lose his changes, and lets him in again.</summary>
public sealed class CancelMyHomeEditingSequence(MyHomeViewer viewer)
{
    /// <summary>False for a player who wants to save first.</summary>
    /// <exception cref="OperationCanceledException">He goes on furnishing.</exception>
    public async Task<bool> Run(CancellationToken token)
    {
        viewer.CheckForChanges();
        var editor = CurrentMyHomeEditor.Value!;
        if (viewer.IsDirty)
        {
            if (!await UnsavedWorkQuestion.IsGivenUp(token))
                return false;

            editor.GiveUpUnsavedWork();
            await editor.RestoreToLatestSavedVersion(token);
        }

        await ReconnectToRoom(editor, token);
        return true;
    }

    /// <summary>A home that was made a moment ago was never entered through its door.</summary>
    private static async Task ReconnectToRoom(MyHomeEditor editor, CancellationToken token)
    {
        var request = editor.LastSavedUgc is { } saved ? MyHomeManager.Instance.CreateUgcJoinRequest(saved) : LastChatRoomRequest.Value;
        if (CurrentMultiplayerChatRoom.Value is not { } room)
        {
            await ChatRoomManager.Instance.ReRequestRoom(request, token);
            return;
        }

        (room.CurrentLoadMode, room.CurrentRoomType) = (LoadMode.UGC, request?.UgcInfo?.Id);
        LastChatRoomRequest.Value = request;
        room.Enabled = true;
        await room.ReturnToRoom(token);
    }
}
