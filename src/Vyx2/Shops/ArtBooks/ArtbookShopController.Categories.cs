using Vyx2.Creations;
using Zephra.Shops;

namespace Vyx2.Shops;

public partial class ArtbookShopController
{
    private VerticalShopCategoryRenderer? selectedCategoryRenderer;
    private SubCategory? selectedCategory;

    /// <summary>Shows the items of the clicked tab. A click on the tab that is already open closes the shop.</summary>
    public void OnClickedCategory()
    {
        if (ShopTweener is null || VerticalShopCategoryRenderer.LastClickedRenderer is not { } clicked)
            return;

        var category = ShopController!.SelectedCategoryModel?.Category;
        if (!ShopTweener.IsOpen)
            OpenShop();
        else if (category == selectedCategory)
            CloseShop();

        selectedCategoryRenderer.OrNull()?.LoadItemsWhenClicked = true;
        clicked.LoadItemsWhenClicked = false;
        (selectedCategoryRenderer, selectedCategory) = (clicked, category);
        if (Selection.Item is null && FindSingleElement(category?.Settings) is { } element)
            ArtBookEditor.SetSelectedElement(element);
    }

    public void OpenShop()
    {
        if (EditAvatarShop is not { IsOpen: true })
            ShopTweener?.Open();
        ShopController?.SelectedCategoryModel?.Selected = true;
    }

    public void CloseShop()
    {
        if (ShopController is null || EditAvatarShop is { IsOpen: true })
            return;

        ShopTweener?.Close();
        ShopController.SelectedCategoryModel?.Selected = false;
    }

    /// <summary>Finds the element on the page if its kind can be there only once: the background, the music or the effect.</summary>
    private UGCElement? FindSingleElement(IProviderSettings? settings)
    {
        var tagIds = (settings as TagProviderSettings)?.TagIds ?? [];
        return tagIds.Contains(ItemTags.Background) && ArtBookEditor.BackgroundElement is { } background ? background
            : tagIds.Contains(ItemTags.Music) && ArtBookEditor.MusicElement is { } music ? music
            : tagIds.Contains(ItemTags.Effect) ? ArtBookEditor.EffectElement
            : null;
    }
}
