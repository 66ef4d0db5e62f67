/*
 * Gives a browser's scroll type for the present kind of device.
 */
namespace Zephra.UI;

public sealed class BrowserScrollPropertiesConfig : ConfigAsset
{
    [Authored]
    private PerDevice<ScrollType> ScrollType { get; set; }

    public ScrollType LayoutScrollType => ScrollType.Value;
}
