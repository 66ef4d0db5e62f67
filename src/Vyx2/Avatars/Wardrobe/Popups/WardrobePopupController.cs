namespace Vyx2.Avatars;

/// <summary>Controls one of the popups of the wardrobe, and reacts when other popups open.</summary>
public abstract class WardrobePopupController : ZephraBehaviour
{
    protected static void AnnounceOpened(WardrobePopupType type) => EventBus.Instance.Publish(new WardrobePopupEvent(type));

    protected static void AnnounceClosed(WardrobePopupType type) => EventBus.Instance.Publish(new WardrobePopupClosedEvent(type));

    /// <summary>Whether the popup is a list of items. Only one such list can be open at a time.</summary>
    internal static bool IsList(WardrobePopupType type) =>
        type is WardrobePopupType.BuyOrRemove or WardrobePopupType.FavoritesBasket or WardrobePopupType.WhatAreYouWearing;

    /// <summary>Whether the player has clicked the tab of another shop. An open list would cover that shop.</summary>
    protected static bool IsTabClick(WardrobeUIEvent e) =>
        e.Type is WardrobeUIEvent.EventType.ClickedClothesTab or WardrobeUIEvent.EventType.ClickedBeautyTab or WardrobeUIEvent.EventType.ClickedLooksTab;

    protected bool IsBuyOrRemoveOpen { get; private set; }

    protected abstract void HandleWardrobePopupEvent(WardrobePopupEvent e);

    protected abstract void HandleUIEvent(WardrobeUIEvent e);

    protected override void OnAwake()
    {
        this.Listen<WardrobeUIEvent>(HandleUIEvent);
        this.Listen<WardrobePopupEvent>(OnPopupOpened);
        this.Listen<WardrobePopupClosedEvent>(OnPopupClosed);
    }

    private void OnPopupOpened(WardrobePopupEvent e)
    {
        IsBuyOrRemoveOpen |= e.Type == WardrobePopupType.BuyOrRemove;
        HandleWardrobePopupEvent(e);
    }

    private void OnPopupClosed(WardrobePopupClosedEvent e) => IsBuyOrRemoveOpen &= e.Type != WardrobePopupType.BuyOrRemove;
}
