/*
 * Runs the unwrapping from Start to End. Start empties the avatar's hand, subscribes to the end of
 * animations and sets the receive animation; End follows when that animation finishes or the time
 * limit passes, whichever is first. The player's own item takes the way through an Equip event,
 * and so through the controller and the server, while other avatars are changed directly. End also
 * starts the purchase report and the backpack update for the player.
 */
using Vyx2.Analytics;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Rooms;

/// <summary>
/// Lets an avatar unwrap an item that it has just received. If it is the player's own avatar, the room ignores his clicks meanwhile.
/// </summary>
public sealed class TriggerCarriableItemAnimation(int avatarId, int controlledAvatarId, ICarriable carriable, ChatRoomController room)
{
    /// <summary>The unwrapping ends after this time at the latest, because a missing or interrupted animation does not report its end.</summary>
    private const double LongestSeconds = 6;

    /// <summary>
    /// Maps an item's asset name to the entity id under which its purchase is reported.
    /// </summary>
    private static readonly Dictionary<string, string> EasterGiftIds = new()
    {
        ["easter_egg_pink"] = "8312",
        ["easter_egg_blue"] = "8313",
        ["easter_egg_green"] = "8314",
        ["easter_egg_yellow"] = "8315",
        ["easter_egg_gold"] = "8316",
    };

    private AvatarController? avatarController;
    private bool hasEnded;

    private bool IsMine => avatarId == controlledAvatarId;

    public void Start()
    {
        if (IsMine)
            PutHeldItemAway();
        avatarController = room.GetAvatarControllerFromId(avatarId);
        if (avatarController is null || carriable.Asset is null)
        {
            // PutHeldItemAway may already have switched off the interaction, and only End switches
            // it on again and takes this object out of the room.
            End();
            return;
        }

        avatarController.UnsetCarriable();
        // Subscribed before the animation is requested, so that its end cannot be missed.
        avatarController.OnAnimationEnd += OnAnimationEnd;
        if (IsMine)
            EventBus.Instance.Publish(new PerformCarriableActionEvent(CarriableActionType.Equip, new(carriable, CarriableAnimationType.Receive, IsConsumable: true)));
        else
            avatarController.SetCarriable(carriable.Asset, CarriableAnimationType.Receive, CarriableController.TimeRemainingForAnimationNotUsed, loop: false);
        EndAtTheLatest().Detach("An avatar did not stop unwrapping");
    }

    /// <summary>Ends the unwrapping, whether or not the animation was complete, and lets the player use the room again.</summary>
    public void End()
    {
        // The animation and the time limit can both lead here. The flag is set before anything is
        // published, so a nested call returns at once too.
        if (hasEnded)
            return;

        hasEnded = true;
        avatarController?.OnAnimationEnd -= OnAnimationEnd;
        room.RemoveTriggerCarriableItemAnimation(avatarId);
        if (!IsMine)
            return;

        EventBus.Instance.Publish(new CarriablesInventoryEvent(CarriablesInventoryEvent.EventType.ItemBought));
        EventBus.Instance.Publish(new PerformCarriableActionEvent(CarriableActionType.Show));
        // Comes before the two tasks below, which are not awaited, so a slow server does not keep
        // the room locked.
        room.CurrenctRoomViewer.InteractionEnabled = true;
        ReportPurchase().Detach("A purchase was not reported");
        ShowInBackpack().Detach("The backpack is out of date");
    }

    private async Task ShowInBackpack()
    {
        // RefreshItem catches its own exceptions, so the steps after it run even if the count
        // could not be fetched.
        await CarriableController.RefreshItem(carriable);
        await room.FindHeldInInventory(showsMenu: true);
        SurprisePopup.ShowIfExpected(carriable.InventoryId);
    }

    private void PutHeldItemAway()
    {
        var carriables = Controllers.Get<CarriableController>();
        // With a running effect the cached item and the interacting flag are both cleared; a flag
        // left set could make the menu ignore the Show event from End. Otherwise the item stays
        // cached and only its menu is hidden.
        if (carriables is { HasCarriable: true, IsInteractingWithCarriable: true })
            carriables.ResetCarriableData();
        else if (carriables.HasCarriable)
            EventBus.Instance.Publish(new PerformCarriableActionEvent(CarriableActionType.Hide));
        room.CurrenctRoomViewer.InteractionEnabled = false;
    }

    private async Task EndAtTheLatest()
    {
        await App.Loop.Seconds(LongestSeconds, room.Lifetime);
        // The wait is not cancelled when the animation finishes first; this call then does
        // nothing.
        End();
    }

    private void OnAnimationEnd(string animationName)
    {
        // Other animations of the same avatar report here as well and must not end the unwrapping.
        if (animationName != "receive")
            return;

        avatarController!.PlayAnimation("carry", loop: true);
        End();
    }

    private async Task ReportPurchase()
    {
        // Only the listed items are reported: "easter_egg_blue" gives "8313", while an unlisted
        // asset ends the method before the shop is looked up.
        if (!EasterGiftIds.TryGetValue(carriable.Asset ?? "", out var entityId))
            return;

        try
        {
            var shop = await Services.Require<IManagedShopService>().LookUpShop("shop_vyx2_easter_random_egg", null, CancellationToken.None);
            QuillfenEntityActionHandler.CreateEvent("content", "purchase", entityId, shop.Id);
        }
        catch (Exception e) when (e is ArgumentException or ServiceException)
        {
            // This shop exists only at Easter.
        }
    }
}
