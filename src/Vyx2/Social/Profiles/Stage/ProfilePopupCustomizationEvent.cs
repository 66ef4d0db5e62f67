/*
 * Carries one message about stage editing over the shared event bus; its type tells the receivers
 * which of the optional values to read.
 */
using Vyx2.Rooms;
using Vyx2.Shops;

namespace Vyx2.Social;

/// <summary>Connects the buttons, the shop and the stage of the player's own profile with each other.</summary>
public sealed class ProfilePopupCustomizationEvent(ProfilePopupCustomizationEvent.EventType type) : EventBase
{
    public enum EventType
    {
        ClickedEdit = 0,
        ClickedSave = 1,
        SwitchItem = 2,
        ShopOpened = 3,
        UgcSaved = 4,
        ItemRemoved = 5,
        StopEmote = 6,
        RemovePet = 7,
        SetCarriableAnimationType = 8,
        RemoveCarriable = 9,
        BuyOrRemovePopupClosedWhileStillContainingUnownedItems = 10,
        SaveFailed = 11,
        ShopFailed = 12,
    }

    public EventType Type { get; } = type;

    /// <summary>
    /// Read for SwitchItem and ItemRemoved, whose receivers ignore the event if this is null.
    /// </summary>
    public VYXItemRelation? ShopItemModel { get; init; }

    /// <summary>
    /// Read for SetCarriableAnimationType; in other events it holds the enum's default.
    /// </summary>
    public CarriableAnimationType CarriableAnimationType { get; init; }

    /// <summary>
    /// Sets no animation type, so a SetCarriableAnimationType event is built with its own
    /// initializer instead.
    /// </summary>
    public static void Publish(EventType type, VYXItemRelation? item = null) => EventBus.Instance.Publish(new ProfilePopupCustomizationEvent(type) { ShopItemModel = item });
}
