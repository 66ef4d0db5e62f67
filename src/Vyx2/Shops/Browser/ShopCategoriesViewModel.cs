/*
 * Carries the tabs and the address of their cells to ShopCategoriesView and turns the index that
 * comes back into a call of that tab's ExecuteOnClick. WithContext must run first, because the
 * list is empty until then.
 */
using System.Collections;
using System.Globalization;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class ShopCategoriesViewModel : ViewModel
{
    public ShopCategoriesViewModel() => ChangeCategoryCommand = new RelayCommand<string>(ChangeCategory);

    public List<ShopCategoryModel> ShopCategories { get; private set => SetField(ref field, value); } = [];

    public string RendererAddress { get; private set => SetField(ref field, value); } = "";

    public IList? Categories { get; private set => SetField(ref field, value); }

    /// <summary>Selects a tab. The argument is the tab's index as text.</summary>
    public ICommand<string> ChangeCategoryCommand { get; }

    public ShopCategoriesViewModel WithContext(List<ShopCategoryModel> shopCategories, string rendererAddress)
    {
        (RendererAddress, ShopCategories) = (rendererAddress, shopCategories);
        // Categories is set last, so the address and the list for clicks are in place when the
        // view learns of the tabs.
        SetupRenderer(shopCategories);
        return this;
    }

    public void SetupRenderer(List<ShopCategoryModel> shopCategories) => Categories = shopCategories;

    public void ChangeCategory(string? id)
    {
        // Text that is no number and an index outside the list are ignored: with two tabs, "2"
        // does nothing.
        if (int.TryParse(id, CultureInfo.InvariantCulture, out var index) && ShopCategories.ElementAtOrDefault(index) is { } model)
            model.ExecuteOnClick?.Invoke(model);
    }
}
