using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Reports clicks and other changes in the wardrobe, so that its components can react to them.</summary>
public sealed class WardrobeUIEvent(WardrobeUIEvent.EventType type, UILoadable? layout) : EventBase
{
    public enum EventType
    {
        Initialized = 0,
        ClickedDoneButton = 1,
        ClickedBackButton = 2,
        ClickedResetButton = 3,
        ClickedCreateLookButton = 4,
        ClickedColorPickerButton = 5,
        ClickedClothesTab = 6,
        ClickedBeautyTab = 7,
        ClickedGoToShopModeButton = 8,
        ClickedGoToDressingroomModeButton = 9,
        ClickedFavoritesBasketButton = 10,
        FavoritesButtonCreated = 11,
        ShopBecameVisible = 12,
        CloseRequested = 13,
        ClickedLooksTab = 14,
        ResumeLookRequested = 15,
    }

    public EventType Type { get; } = type;

    /// <summary>The wardrobe's screen if it has published the event; otherwise null.</summary>
    public UILoadable? Layout { get; } = layout;
}
