using Vyx2.Core;
using Zephra.Account;

namespace Vyx2.Account;

public sealed class LockedProfileEventHandlerOverride : LockedProfileEventHandler
{
    /// <summary>Opens the safety rules. They appear above everything else if the player is being logged out.</summary>
    protected override void HandleOpenSafety(LockedProfileEvent e) =>
        FeatureManager.Instance.OpenFeature(FeatureType.SafetyPopup, e.LogoutUser ? "Critical" : "Front");
}
