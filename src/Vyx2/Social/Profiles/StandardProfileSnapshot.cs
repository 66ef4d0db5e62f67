using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>A player's face in a round frame, with a crown while he is a member.</summary>
public sealed class StandardProfileSnapshot : UILoadable, IMembershipStatusRenderer
{
    private Profile? profile;
    private bool showsVipBadge;

    /// <summary>Without a receiver at the time of loading, the picture is no button.</summary>
    public event Action? Clicked;

    public void SetupForProfile(Profile newProfile, bool renderVipBadge)
    {
        showsVipBadge = renderVipBadge;
        UpdateProfile(newProfile);
    }

    public void UpdateProfile(Profile newProfile)
    {
        profile = newProfile;
        if (!IsLoaded())
            return;

        GetComponentById<AvatarSnapshotUI>("face")?.Show(profile);
        ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
        ProfileStatusRenderController.Instance.RegisterRenderer(this);
    }

    public string? GetProfileId() => profile?.Id;

    public void RenderVip(Membership membership) => GetComponentById("crown")?.Visible = showsVipBadge && membership.IsMember();

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "standard_profile_snapshot";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        this.OnClick("open", () => Clicked?.Invoke())?.Visible = Clicked is not null;
        if (profile is not null)
            UpdateProfile(profile);
    }

    protected override void OnDisposed()
    {
        ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
        base.OnDisposed();
    }
}
