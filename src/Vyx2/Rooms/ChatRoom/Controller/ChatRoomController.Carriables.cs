/*
 * Keeps the items that avatars hold in step with what the server reports, and sends the player's
 * own requests to it. Reports about held items come together in SetAvatarCarriable, which ignores
 * blocked avatars and passes the item to avatarAnimator or, if the animator does not know the
 * avatar yet, stores it in carriablesLookUp for HandleCarriableOnSpawn. For the player's own
 * avatar the item also goes into CarriableController, first in a simple form and then as the
 * inventory entry. Unwrapping a new item runs as an animation of its own, at most one per avatar.
 */
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Rooms;

public sealed partial class ChatRoomController
{
    private const float NoTime = CarriableController.TimeRemainingForAnimationNotUsed;

    /// <summary>Items held by avatars that have not loaded yet, by avatar id.</summary>
    private readonly Dictionary<int, CarriableAnimationData> carriablesLookUp = [];

    /// <summary>
    /// While an avatar has an entry here, OnNewItem starts no second animation for it, and
    /// CheckIfShouldEquipCarriable leaves another player's item alone.
    /// </summary>
    private readonly Dictionary<int, TriggerCarriableItemAnimation> triggerCarriableItemAnimations = [];

    private static CarriableController Carriables => Controllers.Get<CarriableController>();

    public void TriggerSetCarriableWithInventoryId(string carriableInventoryId) => service?.SendEquipCarriableWithId(carriableInventoryId);

    public void TriggerCarriableInteraction() => service?.SendInteractWithCarriable();

    public void TriggerUnsetCarriable() => service?.SendUnequipCarriable();

    public void TriggerCancelCarriableEffect() => service?.SendCancelCarriableEffect();

    /// <summary>
    /// Has to be called when an animation is over, or OnNewItem will not start another for this
    /// avatar.
    /// </summary>
    public void RemoveTriggerCarriableItemAnimation(int avatarId) => triggerCarriableItemAnimations.Remove(avatarId);

    /// <summary>
    /// Replaces the held item by its inventory entry, which knows the item's colours. Does nothing if the inventory does not contain it yet.
    /// </summary>
    public async Task FindHeldInInventory(bool showsMenu)
    {
        if (Carriables.CurrentCarriable is not SimpleCarriable known)
            return;

        var items = await Services.Require<IManagedInventoryService>()
            .GetSpecificInventoryItemsAsync(TryGetProfileId(myAvatarId)!, [known.InventoryId ?? ""], null, visit.Token);
        // The player may have taken another item while the inventory answered. The result then
        // belongs to the earlier one and must not replace the current one.
        if (items is not [ICarriable owned, ..] || Carriables.CurrentCarriable != known)
            return;

        Carriables.SetCarriableData(owned);
        if (showsMenu)
            EventBus.Instance.Publish(new PerformCarriableActionEvent(CarriableActionType.Show));
    }

    private static CarriableAnimationData GetCarriableMappingData(CarriablesMapping mapping)
    {
        // A held item goes before an effect. With EquippedCarriable set the type is Carry; with
        // only CarriableEffect it is Interact; with neither, the name is null, which
        // SetAvatarCarriable ignores.
        var (item, type) = mapping.EquippedCarriable is { } held ? (held, CarriableAnimationType.Carry) : (mapping.CarriableEffect, CarriableAnimationType.Interact);
        return new CarriableAnimationData(item?.GraphicsResourceId, item?.InventoryItemId, item?.Colors, type, mapping.CarriableEffectRemainingTime ?? NoTime, Loop: false);
    }

    private void SetCarriablesOnAvatars(CarriablesMapping[] carriables)
    {
        foreach (var mapping in carriables)
            KeepHidden(mapping.SessionId, () => SetAvatarCarriable(mapping.SessionId, GetCarriableMappingData(mapping)));
    }

    private void SetCarriableOnOtherAvatarJoined(CarriablesMapping mapping)
    {
        var data = GetCarriableMappingData(mapping);
        // A mapping for a single arriving avatar is expected to name an item, unlike the list in
        // SetCarriablesOnAvatars, where an empty mapping is passed over silently.
        if (string.IsNullOrEmpty(data.CarriableName))
            Report.Error("An avatar that has come carries something that could not be shown", $"Avatar {mapping.SessionId}");
        else
            SetAvatarCarriable(mapping.SessionId, data);
    }

    private void CheckIfShouldEquipCarriable(bool success, string? errorReason, Carriable? carriable, int? avatarId)
    {
        if (success && carriable is not null)
        {
            // Who asked for it himself may be told without a number.
            var id = avatarId ?? myAvatarId;
            var type = id == myAvatarId ? Carriables.CarriableAnimationTypeToPlayOnEquip : CarriableAnimationType.Carry;

            // After a gift the server reports the same item again as equipped. That must not interrupt another player's unwrapping.
            if (id == myAvatarId || !triggerCarriableItemAnimations.ContainsKey(id))
                SetAvatarCarriable(id, new CarriableAnimationData(carriable.GraphicsResourceId, carriable.InventoryItemId, carriable.Colors, type, NoTime, Loop: false));
            return;
        }

        Report.Error(
            $"[ChatRoomController]::CheckIfShouldEquipCarriable. Reason: '{errorReason}'", $"Inventory Item Id: {carriable?.InventoryItemId} for avatar with Id {avatarId ?? 0}.");
        // The awaited item will not come, so a running animation is ended; without a number it is
        // the player's own.
        triggerCarriableItemAnimations.GetValueOrDefault(avatarId ?? myAvatarId)?.End();
    }

    private void CheckIfShouldInteractWithCarriable(bool success, string? errorReason, Carriable? carriable, int? avatarId)
    {
        if (!success || carriable?.GraphicsResourceId is not { } name)
        {
            Report.Error($"[ChatRoomController]::CheckIfShouldInteractWithCarriable. Reason: '{errorReason}'");
            return;
        }

        var id = avatarId ?? myAvatarId;
        TriggerAvatarCarriableInteraction(id, name);

        // A player can use an item before it was found in his inventory, so the count is refreshed here by id.
        if (id == myAvatarId)
            CarriableController.RefreshItem(new SimpleCarriable(carriable.InventoryItemId, name)).Detach("The backpack is out of date");
    }

    private void TriggerAvatarCarriableInteraction(int avatarId, string carriableName)
    {
        if (AvatarIsBlocked(avatarId))
            return;

        // Only the player's own use is announced to his inventory and marked as under way, before
        // the animation starts.
        if (avatarAnimator.GetAvatar(avatarId) is { IsMyAvatar: true })
        {
            EventBus.Instance.Publish(new CarriablesInventoryEvent(CarriablesInventoryEvent.EventType.ItemConsumed));
            Carriables.SetInteractingWithCarriable(true);
        }

        avatarAnimator.TriggerCarriableInteraction(avatarId, carriableName);
    }

    private void UnsetAvatarCarriable(int avatarId)
    {
        if (AvatarIsBlocked(avatarId))
            return;

        // Drops an item still waiting for the avatar to load, or HandleCarriableOnSpawn would put
        // it into the hand again.
        carriablesLookUp.Remove(avatarId);
        avatarAnimator.UnsetCarriable(avatarId);
        if (avatarId == myAvatarId)
            EventBus.Instance.Publish(new PerformCarriableActionEvent(CarriableActionType.Hide));
    }

    private void CarriableEffectExpired(int avatarId, bool isConsumable)
    {
        // A consumable is used up with its effect and disappears. Other items stay held, so the
        // avatar returns to the looped carry animation.
        if (isConsumable)
        {
            UnsetAvatarCarriable(avatarId);
            return;
        }

        if (avatarId == myAvatarId)
            Carriables.SetInteractingWithCarriable(false);
        if (!AvatarIsBlocked(avatarId))
            avatarAnimator.RequestAnimation("carry", avatarId, looped: true);
    }

    private void CancelCarriableEffect(int avatarId)
    {
        if (avatarId == myAvatarId)
            Carriables.ResetCarriableData();
    }

    public void OnNewItem(int avatarId, string? graphicsResourceId, string? inventoryItemId)
    {
        var animation = new TriggerCarriableItemAnimation(avatarId, myAvatarId, new SimpleCarriable(inventoryItemId, graphicsResourceId), this);
        // The entry is added before Start, so that it can be found from the first step of the
        // animation on. If one is already running, the new item is not animated.
        if (!AvatarIsBlocked(avatarId) && triggerCarriableItemAnimations.TryAdd(avatarId, animation))
            animation.Start();
    }

    private void SetAvatarCarriable(int avatarId, CarriableAnimationData data)
    {
        if (AvatarIsBlocked(avatarId) || string.IsNullOrEmpty(data.CarriableName))
            return;

        // BringToLife has not added the avatar to the animator yet, so the item waits until the
        // model has loaded.
        if (avatarAnimator.GetAvatar(avatarId) is not { } avatar)
        {
            carriablesLookUp.TryAdd(avatarId, data);
            return;
        }

        if (avatar.IsMyAvatar)
            SetCarriableWithInventoryId(data);
        avatarAnimator.SetCarriable(avatarId, data);
    }

    private void HandleCarriableOnSpawn(int avatarId, bool isMyAvatar, double timeStampBeforeLoad)
    {
        if (!carriablesLookUp.Remove(avatarId, out var data))
            return;

        var isEffect = data.CarriableAnimationType == CarriableAnimationType.Interact;
        // Time went on while the model loaded: an effect with 10 left and 4 passed gets 6; with 12
        // passed it would be -2 and is not shown. A carried item does not run out.
        var remaining = isEffect ? data.TimeRemaining - (float)(App.Clock.RealTime - timeStampBeforeLoad) : NoTime;
        if (isEffect && remaining <= 0f)
            return;

        if (isMyAvatar)
            SetCarriableWithInventoryId(data);
        KeepHidden(avatarId, () => avatarAnimator.SetCarriable(avatarId, data with { TimeRemaining = remaining }));
    }

    /// <summary>Changes the held item without showing it if the avatar hides its items, for example while swimming.</summary>
    private void KeepHidden(int avatarId, Action setCarriable)
    {
        // Read before the change, because setting an item may make it visible again.
        var isHidden = avatarAnimator.GetAvatar(avatarId) is { HidesCarriable: true };
        setCarriable();
        if (isHidden)
            avatarAnimator.GetAvatar(avatarId)?.SetVisibilityForCarriable(false);
    }

    /// <summary>Sets the held item at once, because the item's menu needs it, and loads the details from the inventory afterwards.</summary>
    private void SetCarriableWithInventoryId(CarriableAnimationData data)
    {
        // Has to come before FindHeldInInventory, which looks up whatever CurrentCarriable is at
        // that moment. Only a carried item opens the menu afterwards, not one that is being used.
        Carriables.SetCarriableData(new SimpleCarriable(data.CarriableInventoryId, data.CarriableName));
        FindHeldInInventory(showsMenu: data.CarriableAnimationType == CarriableAnimationType.Carry).Detach("What the player holds was not found in his backpack");
    }

    /// <summary>Forgets all held items. The next room reports them again.</summary>
    private void ForgetCarriables()
    {
        // An entry left over would be given to an avatar of the next room that has the same id.
        carriablesLookUp.Clear();
        Carriables.ResetCarriableData();
        EventBus.Instance.Publish(new PerformCarriableActionEvent(CarriableActionType.Hide));
    }
}
