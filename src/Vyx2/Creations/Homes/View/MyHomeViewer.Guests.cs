using Vyx2.Hud;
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

    /// <summary>Shortest time between two loadings, or an owner who saves again and again could leave his guests nothing but that.</summary>
    private const double SecondsBetweenLoadings = 10;

    private static readonly StaticState<double> NextLoading = new(() => 0);

    private bool isWaitingForGuest;
    private bool hasBeenInside;

    /// <summary>
    /// Gives the way into the newest state of a home to which the player comes back; his own he may have furnished on another machine. Loading it closes all
    /// screens, so whoever has begun a text on one comes back to what he has seen, and a guest follows the changes when he is done.
    /// </summary>
    internal static async Task<JoinChatRoomRequest> FindNewest(JoinChatRoomRequest seen, CancellationToken token) =>
        seen.UgcInfo is not null && CurrentMyHomeEditor.Value is not { IsSaveUnclear: true }
        && !Notices.Screens.Any(static screen => screen.GetAllInChildren<ZepInputField>().Any(static field => field.Text.Length > 0))
        && await MyHomeManager.Instance.Renew(seen, token) is { } newest
            ? newest
            : seen;

    /// <summary>
    /// Enters a home that has changed. A guest reads why. The player keeps his place, his seat if it still exists, and the chat message that he has begun.
    /// </summary>
    internal static async Task ComeInAnew(Func<Task<RoomEntry>> enter)
    {
        NextLoading.Value = App.Clock.RealTime + SecondsBetweenLoadings;
        if (CurrentMyHomeProfile.Value is { } owner && owner.Id != DataModels.Get<UserSession>().Profile?.Id)
            GenericNotificationPopup.Open("VYX2_HOME_CHANGED", [owner.Name], SecondsToRead, closeOnClickOutside: true);
        var line = App.Scenes.Find<ChatFeedView>()?.BegunLine;
        CurrentMultiplayerChatRoom.Value?.TrySaveMyPosition().Detach("A guest may stand elsewhere");
        if (!await enter())
            return;

        if (!string.IsNullOrEmpty(line) && App.Scenes.Find<ChatFeedView>() is { BegunLine: "" } chat)
            chat.BegunLine = line;
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        AvatarAdded += OnAvatarAdded;
    }

    /// <summary>Follows changes when the owner arrives, and when the guest himself comes back, because a text may have kept him in the former state.</summary>
    private void OnAvatarAdded(int avatarId)
    {
        var guest = DataModels.Get<UserSession>().Profile?.Id;
        if (UgcInfo is not { } home || home.Owner == guest)
            return;

        var arrived = CurrentMultiplayerChatRoom.Value?.TryGetProfileId(avatarId);
        if (arrived == home.Owner || (arrived == guest && hasBeenInside))
            FollowChanges(home, Lifetime).Detach("A guest does not see what has changed in a home");
        hasBeenInside |= arrived == guest;
    }

    /// <summary>
    /// Loads the home again if its owner has saved it since. Each saved state has its own document id. Loading closes all screens, so it waits
    /// until the guest is in the room, has none open and has stopped typing.
    /// </summary>
    private async Task FollowChanges(UgcInfo shown, CancellationToken token)
    {
        // One wait is enough, however often the owner saves meanwhile: the newest state is asked for at its end.
        if (isWaitingForGuest)
            return;

        isWaitingForGuest = true;
        await App.Loop.Until(
            static () => App.Clock.RealTime >= NextLoading.Value && CurrentMultiplayerChatRoom.Value is { IsActive: true } && !Writing.IsGoingOn && !Notices.Screens.Any(),
            token);
        isWaitingForGuest = false;
        if (await UgcManager.GetUgcInfo(shown.Id!, token) is not { } present)
            return;

        // The guest may have left for another room meanwhile, and must not be called back.
        var visit = MyHomeManager.Instance.CreateUgcJoinRequest(present);
        if (visit.ResourceName == LastChatRoomRequest.Value?.ResourceName || LastChatRoomRequest.Value?.UgcInfo?.Id != shown.Id)
            return;

        await ComeInAnew(() => ChatRoomManager.Instance.RequestRoom(visit, CancellationToken.None, forceConnect: true));
    }
}
