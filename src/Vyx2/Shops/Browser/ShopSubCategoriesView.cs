using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Marks the place for subcategories in a template. The shop browser always hides it.</summary>
public sealed class ShopSubCategoriesView : ViewModelView<ShopSubCategoriesViewModel>
{
    protected override void OnViewModelSet() => throw new NotSupportedException("The shop browser shows no subcategories.");
}
