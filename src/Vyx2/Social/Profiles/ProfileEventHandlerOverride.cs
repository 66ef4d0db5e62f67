/*
 * Opens the profile popup through ProfilePopupManager after the base class has handled the event,
 * either for a given profile or for an id; a null target opens nothing.
 */
using Zephra.Social;

namespace Vyx2.Social;

public sealed class ProfileEventHandlerOverride : ProfileEventHandler
{
    protected override void HandleOpenProfileWithProfile(ProfileEvent e)
    {
        base.HandleOpenProfileWithProfile(e);
        if (e.TargetProfile is { } profile)
            ProfilePopupManager.Show(profile);
    }

    protected override void HandleOpenProfileWithProfileId(ProfileEvent e)
    {
        base.HandleOpenProfileWithProfileId(e);
        if (e.TargetProfileId is { } id)
            ProfilePopupManager.Show(id);
    }
}
