using Vyx2.Core;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>The model of a tooltip with a link to the safety rules.</summary>
public sealed class StaySafeToolTipViewModel : GenericTooltipViewModel
{
    public override void LinkAction()
    {
        FeatureManager.Instance.OpenFeature(FeatureType.SafetyPopup, "Front");
        Close();
    }
}
