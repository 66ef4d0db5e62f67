using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Rooms;

/// <summary>Keeps track of the item that the player's avatar holds, and asks the room to change it.</summary>
public sealed class CarriableController : BaseController
{
    public const float TimeRemainingForAnimationNotUsed = -1f;
    public const int MaximumNumberOfItems = 999;
    public const string MaximumNumberOfItemsString = "+999";
    public const string CarriablePreviewNameFormat = "vyx2_carriable_{0}_preview";


    public ICarriable? CurrentCarriable { get; private set; }

    public bool HasCarriable => CurrentCarriable is not null;

    public bool IsInteractingWithCarriable { get; private set; }

    public bool IsCurrentCarriableConsumable { get; private set; }

    /// <summary>The animation that the avatar plays when the server has confirmed the new item.</summary>
    public CarriableAnimationType CarriableAnimationTypeToPlayOnEquip { get; private set; }

    private static ChatRoomController? Room => CurrentMultiplayerChatRoom.Value;

    private static string MyProfileId => Current.Profile!.Id!;

    public static bool IsCarriableConsumable(IItemRelation relation) => IsCarriableConsumable(relation.Item);

    public static bool IsCarriableConsumable(ItemDescription item) => item.HasTag(ItemTags.Edible);

    /// <summary>Asks the server how many pieces of this item the player still owns.</summary>
    public static async Task RefreshItem(ICarriable carriable)
    {
        try
        {
            await Services.Require<IManagedInventoryService>().RefreshItemsAsync(MyProfileId, [carriable.InventoryId!], null, CancellationToken.None);
        }
        catch (Exception e)
        {
            Log.Info($"The count of {carriable.Asset} may be out of date: {e.Message}");
        }
    }

    public void SetCarriableData(ICarriable? carriable)
    {
        CurrentCarriable = carriable;

        // Items that are not loaded from the inventory have no tags, so the previous value is kept for them.
        if (carriable is IItemRelation item)
            IsCurrentCarriableConsumable = IsCarriableConsumable(item);
    }

    public void ResetCarriableData() => (IsInteractingWithCarriable, CurrentCarriable) = (false, null);

    public void SetInteractingWithCarriable(bool isInteracting) => IsInteractingWithCarriable = isInteracting;

    public void EquipCarriableOnCurrentAvatarWithAnimationType(ICarriable carriable, CarriableAnimationType animationType, bool isConsumable)
    {
        if (string.IsNullOrEmpty(carriable.InventoryId))
        {
            Report.Error("Trying to equip unowned carriable " + carriable.Asset);
            return;
        }

        (IsCurrentCarriableConsumable, CarriableAnimationTypeToPlayOnEquip) = (isConsumable, animationType);
        Room?.TriggerSetCarriableWithInventoryId(carriable.InventoryId);
    }

    public void UnequipItemOnCurrentAvatar()
    {
        if (HasCarriable)
            Room?.TriggerUnsetCarriable();
    }

    public void InteractWithCurrentItem()
    {
        Room?.TriggerCarriableInteraction();
        ConsumeCachedCarriable();
    }

    public void CancelInteractionWithCurrentItem()
    {
        if (IsInteractingWithCarriable)
            Room?.TriggerCancelCarriableEffect();
    }

    public void EquipAndOverrideWithNewItem(IItemRelation? boughtItem)
    {
        if (boughtItem is not CarriableItemRelation bought)
            return;

        Hold(bought, isNew: true);
        EventBus.Instance.Publish(new CarriablesInventoryEvent(CarriablesInventoryEvent.EventType.ItemBought) { ItemModel = bought });
    }

    /// <summary>Puts an item into the avatar's hand in place of the present one. If that one has a running effect, the effect is ended.</summary>
    /// <param name="item">The item to hold.</param>
    /// <param name="isNew">Whether the player has just got the item. It then also replaces the same item, which may have another colour.</param>
    public void Hold(CarriableItemRelation item, bool isNew = false)
    {
        var payload = new PerformCarriableActionPayload(item, CarriableAnimationType.Carry, IsCarriableConsumable(item));
        if (CurrentCarriable is { } held)
        {
            if (IsInteractingWithCarriable)
                EventBus.Instance.Publish(new PerformCarriableActionEvent(CarriableActionType.Cancel));
            if (!isNew && held.Asset == item.Item.GraphicsResourceIdentifier)
                return;

            EventBus.Instance.Publish(new PerformCarriableActionEvent(CarriableActionType.Unequip, payload));
        }

        EventBus.Instance.Publish(new PerformCarriableActionEvent(CarriableActionType.Equip, payload));
    }

    /// <summary>Uses up one piece of the item in the hand, if it is of a consumable kind.</summary>
    private void ConsumeCachedCarriable()
    {
        if (CurrentCarriable is not IItemRelation item || !IsCarriableConsumable(item))
            return;

        try
        {
            Services.Require<IManagedInventoryService>().ConsumeItem(MyProfileId, item, 1, null);
        }
        catch (ArgumentException)
        {
            RefreshItem(CurrentCarriable).Detach("The backpack is out of date");
        }
    }
}
