namespace Vyx2.Shops;

/// <summary>Reports a click or a loading step in the shop of the art-book editor.</summary>
public sealed class ArtbookUIEvent(ArtbookUIEvent.EventType type) : EventBase
{
    public enum EventType
    {
        NormalOwnedRendererClicked = 0,
        NormalUnownedRendererClicked = 1,
        NormalCategoryClicked = 2,
        EditAvatarOwnedRendererClicked = 3,
        EditAvatarUnownedRendererClicked = 4,
        EditAvatarCategoryClicked = 5,
        EditAvatarUnequipButtonClicked = 6,
        EditAvatarShopModelCreated = 7,
        UILoaded = 8,
    }

    public EventType Type { get; } = type;

    /// <summary>The clicked item or profile.</summary>
    public object? ClickedModel { get; init; }

    public bool ForceSelect { get; init; }

    public static void Publish(EventType type, object? clickedModel = null) => EventBus.Instance.Publish(new ArtbookUIEvent(type) { ClickedModel = clickedModel });
}
