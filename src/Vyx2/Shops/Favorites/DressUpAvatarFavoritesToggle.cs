using Engine.UI;
using Vyx2.UI;

namespace Vyx2.Shops;

/// <summary>The heart that marks the selected item. It hides while the list of favourites is open.</summary>
public sealed class DressUpAvatarFavoritesToggle : IDisposable
{
    private readonly Button button;
    private readonly SceneObject downStateGO;
    private readonly SceneObject upStateGO;

    /// <param name="button">The heart.</param>
    /// <param name="iconPlaceholder">Where the two pictures go.</param>
    /// <param name="downStateImage">Shown for a favourite.</param>
    /// <param name="upStateImage">Shown for anything else.</param>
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

    /// <summary>False in a shop without favourites, where the heart never shows.</summary>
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
