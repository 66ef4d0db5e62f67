using Vyx2.Rooms;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <remarks>When the owner has furnished his home, he enters it again. That makes his guests' programs load the new state.</remarks>
public sealed partial class MyHomeViewer
{
    private const float SecondsToRead = 4f;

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

    /// <summary>Loads the home again if its owner has saved it since. Each saved state has its own document id.</summary>
    private static async Task FollowChanges(UgcInfo shown, CancellationToken token)
    {
        if (await UgcManager.GetUgcInfo(shown.Id!, token) is not { } present)
            return;

        var visit = MyHomeManager.Instance.CreateUgcJoinRequest(present);
        if (visit.ResourceName == LastChatRoomRequest.Value?.ResourceName)
            return;

        await App.Loop.Until(static () => !Writing.IsGoingOn, token);

        // The guest may have left for another room meanwhile, and must not be called back.
        if (LastChatRoomRequest.Value?.UgcInfo?.Id != shown.Id)
            return;

        GenericNotificationPopup.Open("VYX2_HOME_CHANGED", [CurrentMyHomeProfile.Value?.Name], SecondsToRead, closeOnClickOutside: true);
        await ComeInAnew(visit);
    }

    /// <summary>Enters the home again. The guest keeps his place, his seat if it still exists, and the chat message that he has begun.</summary>
    private static async Task ComeInAnew(JoinChatRoomRequest visit)
    {
        var (seat, line) = (Instance?.Get<ActionRunner>()?.PropInUse, App.Scenes.Find<ChatFeedView>()?.BegunLine);
        CurrentMultiplayerChatRoom.Value?.TrySaveMyPosition().Detach("A guest may stand elsewhere");
        if (!await ChatRoomManager.Instance.RequestRoom(visit, CancellationToken.None, forceConnect: true))
            return;

        if (!string.IsNullOrEmpty(line) && App.Scenes.Find<ChatFeedView>() is { BegunLine: "" } chat)
            chat.BegunLine = line;
        Instance?.UseAgain(seat);
    }
}
