namespace Vyx2.Avatars;

/// <summary>Looks after one of the things that open over the wardrobe, and hears what the others do.</summary>
public abstract class WardrobePopupController : ZephraBehaviour
{
    protected static void AnnounceOpened(WardrobePopupType type) => EventBus.Instance.Publish(new WardrobePopupEvent(type));

    protected static void AnnounceClosed(WardrobePopupType type) => EventBus.Instance.Publish(new WardrobePopupClosedEvent(type));

    /// <summary>Of these only one is open at a time.</summary>
    protected static bool IsList(WardrobePopupType type) =>
        type is WardrobePopupType.BuyOrRemove or WardrobePopupType.FavoritesBasket or WardrobePopupType.WhatAreYouWearing;

    /// <summary>The player wants to see another shop, which a list would cover.</summary>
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
