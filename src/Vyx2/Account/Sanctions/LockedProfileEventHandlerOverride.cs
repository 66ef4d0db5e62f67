using Vyx2.Core;
using Zephra.Account;

namespace Vyx2.Account;

public sealed class LockedProfileEventHandlerOverride : LockedProfileEventHandler
{
    /// <summary>A player who is being sent away sees the rules over everything else.</summary>
    protected override void HandleOpenSafety(LockedProfileEvent e) =>
        FeatureManager.Instance.OpenFeature(FeatureType.SafetyPopup, e.LogoutUser ? "Critical" : "Front");
}
