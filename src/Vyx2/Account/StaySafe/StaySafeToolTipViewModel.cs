using Vyx2.Core;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Leads to the safety rules.</summary>
public sealed class StaySafeToolTipViewModel : GenericTooltipViewModel
{
    public override void LinkAction()
    {
        FeatureManager.Instance.OpenFeature(FeatureType.SafetyPopup, "Front");
        Close();
    }
}
