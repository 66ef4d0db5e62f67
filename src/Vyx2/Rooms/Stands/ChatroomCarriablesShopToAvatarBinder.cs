/*
 * Connects the backpack to two systems: carriables are equipped and put away through
 * PerformCarriableActionEvent, pets through the PetController of the room. The binder listens to
 * the same event that it publishes, so an Unequip clears the selection whether it comes from here
 * or from elsewhere. currentCarriable follows the item in the hand and starts with the one that
 * CarriableController already holds.
 */
using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Rooms;

/// <summary>Puts the item that the player clicks in his backpack into his avatar's hand, or lets his pet out. A second click puts it away.</summary>
public sealed class ChatroomCarriablesShopToAvatarBinder : ShopAndUGCEditorBinderBase
{
    private CarriableItemRelation? currentCarriable;

    private static CarriableController Carriables => Controllers.Get<CarriableController>();

    /// <summary>
    /// A missing profile, a missing pet and an empty id all give null, so callers need only one
    /// test.
    /// </summary>
    private static string? EquippedPetId => MyProfile.Instance.Attributes?.EquippedPet?.PetInventoryId is { Length: > 0 } id ? id : null;

    public override void Initialize()
    {
        // Read before the base class initializes, so that SetupInitialSelectionAndUsage can
        // already select the item in the hand.
        currentCarriable = Carriables.CurrentCarriable as CarriableItemRelation;
        this.Listen<CarriablesInventoryEvent>(HandleCarriablesInventoryEvent);
        this.Listen<PerformCarriableActionEvent>(HandleCarriableAction);
        base.Initialize();
    }

    public override void ItemRendererClicked(VYXItemRelation itemRelation)
    {
        if (itemRelation.HasTagId(ItemTags.Pet))
        {
            SetupPet(itemRelation);
            return;
        }

        // The previous item is copied because the Unequip below comes back to
        // HandleCarriableAction, which sets currentCarriable to null. The comparison after it
        // still needs the old value.
        var (clicked, previous) = ((CarriableItemRelation)itemRelation, currentCarriable);
        if (Carriables.IsInteractingWithCarriable)
            EventBus.Instance.Publish(new PerformCarriableActionEvent(CarriableActionType.Cancel));
        if (previous is not null)
            Dispatch(CarriableActionType.Unequip, previous);
        // A click on the carried item ends here: it has just been put away, and nothing replaces
        // it.
        if (clicked == previous)
            return;

        Dispatch(CarriableActionType.Equip, clicked);
        currentCarriable = clicked;
        clicked.Select();
    }

    protected override async Task SetupInitialSelectionAndUsage(CancellationToken token)
    {
        currentCarriable?.Select();
        // The profile holds only the pet's inventory id, so the item itself must be fetched before
        // it can be selected. An empty result selects nothing.
        if (EquippedPetId is { } petId &&
            await Services.Require<IManagedInventoryService>().GetSpecificInventoryItemsAsync(Current.Profile!.Id!, [petId], gameId: null, token) is [VYXItemRelation pet, ..])
        {
            pet.Select();
        }
    }

    protected override void ResetSelectionAndUsage()
    {
        currentCarriable?.Deselect();
        currentCarriable = null;
    }

    private static void Dispatch(CarriableActionType type, CarriableItemRelation item) => EventBus.Instance.Publish(
        new PerformCarriableActionEvent(type, new PerformCarriableActionPayload(item, CarriableAnimationType.Carry, CarriableController.IsCarriableConsumable(item))));

    private static void SetupPet(VYXItemRelation pet)
    {
        if (CurrentMultiplayerChatRoom.Value is not { } room)
            return;

        // The id is read once, before the pet is removed, so that the comparison below does not
        // depend on later changes to the profile. If pet A is out, a click on A only removes it,
        // while a click on B removes A and sends B.
        var previousId = EquippedPetId;
        if (previousId is not null)
            room.PetController.DestroyMyPet();
        if (previousId == pet.InventoryId)
        {
            pet.Deselect();
            return;
        }

        room.PetController.SendMyPetToServer(pet, room.GetMyAvatarId());
        pet.Select();
    }

    private void HandleCarriablesInventoryEvent(CarriablesInventoryEvent e)
    {
        if (e.Type == CarriablesInventoryEvent.EventType.ItemConsumed && Carriables.IsCurrentCarriableConsumable)
            ResetSelectionAndUsage();
        // A consumed item passes this test too, so its selection is cleared first and the shop is
        // reloaded afterwards. A mere click on a cell reloads nothing.
        if (e.Type != CarriablesInventoryEvent.EventType.RendererClicked)
            ReloadShop();
    }

    /// <summary>Clears the selection when the item is put away through its own menu.</summary>
    private void HandleCarriableAction(PerformCarriableActionEvent e)
    {
        if (e.CarriableActionType == CarriableActionType.Unequip)
            ResetSelectionAndUsage();
    }
}
