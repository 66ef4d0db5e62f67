using Vyx2.Rooms;
using Zephra.UI;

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
            if (!await ConfirmExiting(token))
                return false;

            editor.GiveUpUnsavedWork();
            await editor.RestoreToLatestSavedVersion(token);
        }

        await ReconnectToRoom(editor, token);
        return true;
    }

    /// <summary>The button that leads on everywhere else must not be the one that throws the work away.</summary>
    private static async Task<bool> ConfirmExiting(CancellationToken token) => !(await GenericPopupBuilder.Create()
        .WithHeader("VYX2_UGC_EXITWITHOUTSAVING_HEADER")
        .WithBody("VYX2_UGC_EXITWITHOUTSAVING_TEXT")
        .WithBackButton()
        .WithCloseOnOverlayClick()
        .Ask("VYX2_SAVE", "VYX2_EXIT", token) ?? throw new OperationCanceledException());

    /// <summary>A home that was made a moment ago was never entered through its door.</summary>
    private static async Task ReconnectToRoom(MyHomeEditor editor, CancellationToken token)
    {
        var request = editor.LastSavedUgc is { } saved ? MyHomeManager.Instance.CreateUgcJoinRequest(saved) : LastChatRoomRequest.Value;
        if (CurrentMultiplayerChatRoom.Value is { } room)
            (room.CurrentLoadMode, room.CurrentRoomType) = (LoadMode.UGC, request?.UgcInfo?.Id);
        await ChatRoomManager.Instance.ReRequestRoom(request, token);
    }
}
