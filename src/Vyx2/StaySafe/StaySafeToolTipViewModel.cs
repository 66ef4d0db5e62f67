/*
 * Answers the tooltip's link by opening the safety popup, and then closes the tooltip itself.
 */
using Vyx2.Features;
using Zephra.UI;

namespace Vyx2.StaySafe;

/// <summary>Leads to the safety rules.</summary>
public sealed class StaySafeToolTipViewModel : GenericTooltipViewModel
{
    public override void LinkAction()
    {
        FeatureManager.Instance.OpenFeature(FeatureType.SafetyPopup, "Front");
        Close();
    }
}
