/*
 * Shows the profile popup in addition to the base handling of the event.
 */
using Vyx2.Profiles;
using Zephra.Flow;

namespace Vyx2.Flow;

public sealed class ProfileEventHandlerOverride : ProfileEventHandler
{
    protected override void HandleOpenProfileWithProfile(ProfileEvent e)
    {
        base.HandleOpenProfileWithProfile(e);
        // An event without a target profile opens no popup.
        if (e.TargetProfile is { } profile)
            ProfilePopupManager.Show(profile);
    }
}
