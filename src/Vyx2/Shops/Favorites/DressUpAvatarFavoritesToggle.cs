using Engine.UI;
using Vyx2.UI;

namespace Vyx2.Shops;

/// <summary>The heart button that marks the selected item as a favourite. It is hidden while the list of favourites is open.</summary>
public sealed class DressUpAvatarFavoritesToggle : IDisposable
{
    private readonly Button button;
    private readonly SceneObject downStateGO;
    private readonly SceneObject upStateGO;

    /// <param name="button">The heart button.</param>
    /// <param name="iconPlaceholder">The place for the two pictures.</param>
    /// <param name="downStateImage">The picture for a favourite.</param>
    /// <param name="upStateImage">The picture for any other item.</param>
    public DressUpAvatarFavoritesToggle(Button button, RectTransform iconPlaceholder, RectTransform downStateImage, RectTransform upStateImage)
    {
        this.button = button;
        downStateGO = downStateImage.SceneObject;
        upStateGO = upStateImage.SceneObject;
        button.Clicked.Add(OnClickedFavoritesToggle);
        UIUtility.AddAtPlaceholder(upStateImage, iconPlaceholder);
        UIUtility.AddAtPlaceholder(downStateImage, iconPlaceholder);
        iconPlaceholder.SceneObject.SetActive(false);
        EventBus.Instance.BindToEvent<FavoritesBasketEvent>(HandleFavoritesBasketEvent);
    }

    /// <summary>Whether the shop has favourites. If not, the button is never shown.</summary>
    public bool IsOffered { get; set => IsVisible = field = value; } = true;

    public bool IsVisible
    {
        get => button.SceneObject.ActiveSelf;
        set => button.SceneObject.SetActive(value);
    }

    public void ItemUpdated(VYXItemRelation? itemRelation)
    {
        var isFavorite = FavoritesController.GetModel(itemRelation) is not null;
        downStateGO.SetActive(isFavorite);
        upStateGO.SetActive(!isFavorite);
    }

    public void Dispose()
    {
        button.Clicked.Remove(OnClickedFavoritesToggle);
        EventBus.Instance.UnbindFromEvent<FavoritesBasketEvent>(HandleFavoritesBasketEvent);
    }

    private void OnClickedFavoritesToggle()
    {
        if (Selection.Item is VYXItemRelation item)
            FavoritesController.AddItemToFavorites(item);
    }

    private void HandleFavoritesBasketEvent(FavoritesBasketEvent e)
    {
        if (e.Type is FavoritesBasketEvent.EventType.BasketOpened or FavoritesBasketEvent.EventType.BasketClosed)
            IsVisible = IsOffered && e.Type == FavoritesBasketEvent.EventType.BasketClosed;
        ItemUpdated(Selection.Item as VYXItemRelation);
    }
}
