/*
 * Shows a category as a tab whose clicks carry the category's content type.
 */
namespace Zephra.UI;

public class BrowserCategoryItemRenderer : BrowserTabRenderer
{
    public override void SetModel(object model)
    {
        if (model is BrowserCategoryConfig category)
            Show(category.ContentType, category.LocalizationId, category.CategoryIcon);
    }
}
