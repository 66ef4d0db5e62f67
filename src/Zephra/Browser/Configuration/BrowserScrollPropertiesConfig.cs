/*
 * Holds an authored scroll type per device and exposes its value read-only.
 */
using Zephra.Lists;

namespace Zephra.Browser;

public sealed class BrowserScrollPropertiesConfig : ConfigAsset
{
    [Authored]
    private PerDevice<ScrollType> ScrollType { get; set; }

    public ScrollType LayoutScrollType => ScrollType.Value;
}
