using Vyx2.Creations;
using Vyx2.MiniGames;
using Vyx2.Rooms;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Rooms;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>
/// The card of an invitation, which can also show the picture of a player's home, or the picture and name of a mini-game. It names a room whose invitation
/// has come before the map.
/// </summary>
public sealed class ActivityCardInviteOverride : ActivityCardInvite
{
    protected override void SetRoomImage()
    {
        base.SetRoomImage();
        if (Invitation?.RoomParameters is { LoadMode: nameof(LoadMode.UGC) } place)
            ShowHome(place).Detach("An invitation has no picture of its room");
        else if (MiniGameHelper.FindByRoom(Invitation?.RoomType) is { } game)
            ShowGame(game);
        else if (Invitation is { ChatroomLabel: "", RoomParameters: var room })
            ChatroomLabel?.SetText(WorldMapLoader.NameOf(room.RoomName));
    }

    private void ShowGame(MiniGameFactory game)
    {
        ChatroomImage?.Load(game.Snapshot);
        ChatroomLabel?.SetLocalizeKey(game.NameKey);
    }

    private async Task ShowHome(MatchMakerChatRoomParameters place)
    {
        if (await Services.UgcService!.GetUgcInfoAsync(place.RoomName!, Lifetime) is not { } home || Invitation!.RoomParameters != place)
            return;

        ChatroomLabel?.SetText(MyHomeManager.NameOf(home.Title));
        if (await UgcManager.TryGetUgcSnapshot(home, Lifetime) is { } picture && Invitation.RoomParameters == place)
            ChatroomImage?.Set(picture, destroyOnClean: true);
    }
}
