using Vyx2.Rooms;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <remarks>The owner of a home comes in anew when he has furnished it. His guests then see it as he does.</remarks>
public sealed partial class MyHomeViewer
{
    protected override void OnAwake()
    {
        base.OnAwake();
        AvatarAdded += OnAvatarAdded;
    }

    private void OnAvatarAdded(int avatarId)
    {
        if (UgcInfo is { } home && home.Owner != DataModels.Get<UserSession>().Profile?.Id && CurrentMultiplayerChatRoom.Value?.TryGetProfileId(avatarId) == home.Owner)
            FollowChanges(home, Lifetime).Detach("A guest does not see what has changed in a home");
    }

    /// <summary>Each saved state has a document of its own.</summary>
    private static async Task FollowChanges(UgcInfo shown, CancellationToken token)
    {
        if (await UgcManager.GetUgcInfo(shown.Id!, token) is not { } present)
            return;

        var visit = MyHomeManager.Instance.CreateUgcJoinRequest(present);
        if (visit.ResourceName == LastChatRoomRequest.Value?.ResourceName)
            return;

        await App.Loop.Until(static () => !Writing.IsGoingOn, token);
        await ChatRoomManager.Instance.RequestRoom(visit, CancellationToken.None, forceConnect: true);
    }
}
