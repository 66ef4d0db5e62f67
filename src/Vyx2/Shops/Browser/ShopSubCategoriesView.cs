using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Marks the room that a template keeps for subcategories, which the shop browser hides.</summary>
public sealed class ShopSubCategoriesView : ViewModelView<ShopSubCategoriesViewModel>
{
    protected override void OnViewModelSet() => throw new NotSupportedException("The shop browser shows no subcategories.");
}
