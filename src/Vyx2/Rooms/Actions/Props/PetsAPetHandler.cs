/*
 * Tells the pets service which animal was stroked and, if it answers, publishes progress for the
 * daily quest.
 */
using Vyx2.Quests;
using Zephra.Net;
using Zephra.Rooms;

namespace Vyx2.Rooms;

public sealed class PetsAPetHandler : AsyncActionHandler<PettingAPetAction>
{
    /// <summary>Sent as the pet's id for animals that belong to a room and not to a player.</summary>
    private const string WildAnimal = "wild";

    /// <summary>
    /// Keeps this default unless Init finds an inventory id on the prop, which marks a pet that a
    /// player owns.
    /// </summary>
    private string petId = WildAnimal;

    public override void Init(RoomAction? action, int propId, int avatarId, IsometricViewer roomViewer)
    {
        base.Init(action, propId, avatarId, roomViewer);
        if (roomViewer.GetRoomObjectById(propId)?.GetModel()?.InventoryId is { Length: > 0 } ownedPet)
            petId = ownedPet;
    }

    protected override async Task Perform()
    {
        // A null answer counts as failure: it is reported and gives no quest progress.
        if (await Services.PetsService.PetInteractionRequest(petId, CancellationToken.None) is null)
            Report.Error("PetsAPetHandler failed");
        else
            EventBus.Instance.Publish(new DailyQuestClientProgressEvent(DailyQuestId.RandomDailyPetAPet));
    }
}
