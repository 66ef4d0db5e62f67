/*
 * Names a selected tab and subcategory; value equality lets ShopController notice a changed
 * selection.
 */
namespace Zephra.Shops;

public sealed record ShopCategoryEventData(ShopCategoryModel CategoryModel, ShopCategoryModel? SubcategoryModel);
