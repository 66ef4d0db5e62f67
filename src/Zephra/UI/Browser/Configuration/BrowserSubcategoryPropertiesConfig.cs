/*
 * Keeps the height, spacing and padding of the subcategory tabs for desktop and mobile; the public
 * properties pick one at each read.
 */
using Engine.UI;

namespace Zephra.UI;

public sealed class BrowserSubcategoryPropertiesConfig : ConfigAsset
{
    [Authored]
    private PerDevice<float> Height { get; set; }

    [Authored]
    private PerDevice<float> Spacing { get; set; }

    [Authored]
    private PerDevice<Padding> Padding { get; set; }

    public float SubcategoryHeight => Height.Value;

    public Padding SubCategoryPadding => Padding.Value;

    public float SubCategorySpacing => Spacing.Value;
}
