/*
 * Shows a subcategory as a tab whose clicks carry its data provider type.
 */
namespace Zephra.UI;

public sealed class BrowserSubcategoryItemRenderer : BrowserTabRenderer
{
    public override void SetModel(object model)
    {
        if (model is BrowserSubCategoryConfig subcategory)
            Show(subcategory.DataProviderType, subcategory.LocalizationId, subcategory.SubCategoryIcon);
    }
}
