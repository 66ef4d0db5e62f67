/*
 * Keeps the spacing and padding of the category tabs per device and exposes the present device's
 * values.
 */
using Engine.UI;

namespace Zephra.UI;

public sealed class BrowserCategoryPropertiesConfig : ConfigAsset
{
    [Authored]
    private PerDevice<float> Spacing { get; set; }

    [Authored]
    private PerDevice<Padding> Padding { get; set; }

    public float CategorySpacing => Spacing.Value;

    public Padding CategoryPadding => Padding.Value;
}
