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
}
