using Vyx2.Rooms;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Celebrates with the player every time that somebody has said yes to him, one after another and when nothing else is open.</summary>
public sealed class FriendParty
{
    private readonly SimpleLock turn = new();

    private static bool IsQuiet =>
        InitialPopupsProcess.LeavesRoom && RoomViewer.Instance.OrNull() is { RoomLoaded: true, IsActiveAndEnabled: true } && App.Scenes.Find<Overlay>() is null && !Writing.IsGoingOn;

    public void Celebrate(WishGrantedPayload news)
    {
        if (UnaskedPopups.AreWanted)
            Celebrate(news, DataModels.Get<UserSession>().CancellationToken).Detach("The player was not told that somebody has said yes");
    }

    private async Task Celebrate(WishGrantedPayload news, CancellationToken token)
    {
        await turn.WaitAsync(token);
        try
        {
            await App.Loop.Until(static () => IsQuiet, token);
            if (await ProfileManager.Instance.GetProfileFromCacheOrService(news.FriendId!, token) is not { } friend)
                return;

            var permission = await Services.MessengerService.GetConvesationPermissions(friend).Send(token);
            var popup = FriendPartyPopup.Open(friend, news.LabelResourceIdentifier, canBeWrittenTo: permission != ChatPermissionStatus.RECEIVER_NOT_ALLOWED_CHAT);
            await App.Loop.Until(() => !popup.IsAlive(), token);
        }
        finally
        {
            turn.Release();
        }
    }
}
