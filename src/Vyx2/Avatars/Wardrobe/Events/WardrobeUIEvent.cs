using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>How the parts of the wardrobe tell each other what the player does.</summary>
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
    }

    public EventType Type { get; } = type;

    /// <summary>The wardrobe's screen, where that has sent it.</summary>
    public UILoadable? Layout { get; } = layout;
}
