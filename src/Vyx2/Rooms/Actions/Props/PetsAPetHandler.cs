using Vyx2.Quests;
using Zephra.Net;

namespace Vyx2.Rooms;

public sealed class PetsAPetHandler : AsyncActionHandler<PettingAPetAction>
{
    private string? inventoryItemId;

    public override void Init(RoomAction? action, int propId, int avatarId, IsometricViewer roomViewer)
    {
        base.Init(action, propId, avatarId, roomViewer);
        inventoryItemId = roomViewer.GetRoomObjectById(propId)?.GetModel()?.InventoryId;
    }

    protected override async Task Perform()
    {
        if (string.IsNullOrEmpty(inventoryItemId))
        {
            LogIt.LogError("PetsAPetHandler failed, Pet Inventoryid is missing");
            await App.Loop.Until(() => Stopped, RoomLifetime);
            return;
        }

        if (await Services.PetsService.PetInteractionRequest(inventoryItemId, CancellationToken.None) is null)
            LogIt.LogError("PetsAPetHandler failed");
        else
            EventBus.Instance.Publish(new DailyQuestClientProgressEvent("random_daily_pet_a_pet"));
    }
}
