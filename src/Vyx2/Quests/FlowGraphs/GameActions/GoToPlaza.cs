using Vyx2.Rooms;
using Zephra.Account;

namespace Vyx2.Quests;

/// <summary>Takes the player to the plaza, like the plaza's button on the world map.</summary>
public sealed class GoToPlaza : WaitingUnit
{
    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        using var stay = CancellationTokenSource.CreateLinkedTokenSource(end, DataModels.Get<UserSession>().CancellationToken);
        await App.Loop.Until(static () => WorldMapLoader.Config is not null, stay.Token);
        if (Array.Find(WorldMapLoader.Config!.Buttons, button => button.ChatroomType == ChatroomTypes.Plaza) is { RoomId: { } plaza })
            await ChatRoomManager.Instance.RequestRoom(plaza, stay.Token, forceConnect: true);
        return Exit;
    }
}
