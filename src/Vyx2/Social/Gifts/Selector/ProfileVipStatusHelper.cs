using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Reports a player's membership at once and after each change. The first report may be "none" until it has loaded.</summary>
public sealed class ProfileVipStatusHelper : IMembershipStatusRenderer, IDisposable
{
    private Profile? profile;
    private Action<Membership>? onComplete;

    public ProfileVipStatusHelper(Profile? profile, Action<Membership>? onComplete)
    {
        (this.profile, this.onComplete) = (profile, onComplete);
        ProfileStatusRenderController.Instance.RegisterRenderer(this);
    }

    public string? GetProfileId() => profile?.Id;

    public void RenderVip(Membership membership) => onComplete?.Invoke(membership);

    public void Dispose()
    {
        ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
        (profile, onComplete) = (null, null);
    }
}
