using Vyx2.MiniGames;
using Vyx2.Rooms;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>The card of an invitation, which can also show the picture of a player's home, or the picture and name of a mini-game.</summary>
public sealed class ActivityCardInviteOverride : ActivityCardInvite
{
    protected override void SetRoomImage()
    {
        base.SetRoomImage();
        if (Invitation?.RoomParameters is { LoadMode: nameof(LoadMode.UGC), RoomName: { } homeId })
            ShowHome(homeId).Detach("An invitation has no picture of its room");
        else if (MiniGameHelper.FindByRoom(Invitation?.RoomType) is { } game)
            ShowGame(game);
    }

    private void ShowGame(MiniGameFactory game)
    {
        ChatroomImage?.Load(game.Snapshot);
        ChatroomLabel?.SetLocalizeKey(game.NameKey);
    }

    private async Task ShowHome(string homeId)
    {
        if (await Services.UgcService!.GetUgcInfoAsync(homeId, Lifetime) is { } home && await UgcManager.TryGetUgcSnapshot(home, Lifetime) is { } picture)
            ChatroomImage?.Set(picture, destroyOnClean: true);
    }
}
