using Vyx2.Account;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>Ends the furnishing without saving, once the player has said what becomes of his changes, and brings him back into the home's room.</summary>
public sealed class CancelMyHomeEditingSequence(MyHomeViewer viewer)
{
    /// <summary>Returns false if the player wants to save first.</summary>
    /// <exception cref="OperationCanceledException">The player goes on furnishing.</exception>
    public async Task<bool> Run(CancellationToken token)
    {
        viewer.CheckForChanges();
        var editor = CurrentMyHomeEditor.Value!;
        if (viewer.IsDirty)
        {
            if (!await editor.LeavesWork(token))
                return false;

            editor.EndWork();
            await editor.RestoreToLatestSavedVersion(token);
        }
        else
        {
            editor.RestoreTitle();
        }

        await ReconnectToRoom(editor, token);
        return true;
    }

    /// <summary>Connects the player to the home's room again.</summary>
    private static async Task ReconnectToRoom(MyHomeEditor editor, CancellationToken token)
    {
        var request = editor.WayIn;
        if (CurrentMultiplayerChatRoom.Value is not { } room)
        {
            await ChatRoomManager.Instance.ReRequestRoom(await MyHomeManager.Instance.Renew(request, token), token);
            return;
        }

        (room.CurrentLoadMode, room.CurrentRoomType) = (LoadMode.UGC, request?.UgcInfo?.Id);
        LastChatRoomRequest.Value = request;
        room.Enabled = true;
        try
        {
            await room.ReturnToRoom(token);
        }
        catch (OperationCanceledException) when (!token.IsCancellationRequested && Current.IsSignedIn)
        {
            // A newer attempt brings him in, as after a click on "Try again". He does not furnish any longer.
        }
    }
}
