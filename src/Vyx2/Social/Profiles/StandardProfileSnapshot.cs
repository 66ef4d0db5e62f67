/*
 * Follows one player at a time: it shows his face and registers with the status controller, whose
 * calls to RenderVip update the star. The profile, the membership and the click handlers may all
 * be set before the components exist. They are kept in fields, and SetupComponents applies them
 * once it has found the face, the button and the place for the star.
 */
using Vyx2.Hud;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Shows a player's face in a round frame, with a star if he is a member.</summary>
public sealed class StandardProfileSnapshot : UILoadable, IMembershipStatusRenderer
{
    private const string Face = "a75e8257-aca2-4c68-9c52-a1c4ddf9ac72";
    private const string Badge = "8b427090-dc1e-4ad0-9316-c6543b2cffb7";
    private const string ProfileButton = "30083a65-c158-47be-950b-36ce6466f9fd";

    private Profile? profile;
    private AvatarSnapshotUI? face;
    private ButtonUI? button;
    private ContainerUI? vipBadgePlaceholder;
    private VipBadge? vipBadge;
    private Action? clicked;
    private bool showsVipBadge;
    /// <summary>
    /// Kept even when the star cannot be made yet, so that SetupComponents can apply it later.
    /// </summary>
    private bool isVip;

    /// <summary>Raised when the picture is clicked. Without a handler the picture is not a button, and clicks reach the elements behind it.</summary>
    public event Action? Clicked
    {
        // Removing the last handler leaves null, which hides the button again.
        add => SetReceivers(clicked + value);
        remove => SetReceivers(clicked - value);
    }

    private static ProfileStatusRenderController Statuses => ProfileStatusRenderController.Instance;

    public void SetupForProfile(Profile newProfile, bool renderVipBadge)
    {
        showsVipBadge = renderVipBadge;
        Follow(newProfile);
    }

    /// <summary>Shows another player. His star is shown too, even if <see cref="SetupForProfile"/> was called without it.</summary>
    public void UpdateProfile(Profile newProfile)
    {
        Follow(newProfile);
        UpdateVipBadge(newProfile);
    }

    public void UpdateVipBadge(Profile of) => UpdateVipBadge(of.IsMember);

    public void UpdateVipBadge(bool isVIP)
    {
        isVip = isVIP;
        // The star is created once, for the first member shown. For a later player who is no
        // member it stays and just gets the new status.
        if (isVip && vipBadge is null && vipBadgePlaceholder.IsAlive())
            vipBadge = UIFactory.CreateVipBadge(vipBadgePlaceholder.RectTransform, DontDestroy);
        vipBadge.OrNull()?.UpdateStatus(isVip);
    }

    public string? GetProfileId() => profile?.Id;

    public void RenderVip(Membership membership)
    {
        // Without this check, a status from the controller would bring a star into a picture that
        // was set up without one.
        if (showsVipBadge)
            UpdateVipBadge(membership.IsMember());
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "avatar_snapshot_loadable";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        face = GetComponentById<AvatarSnapshotUI>(Face);
        vipBadgePlaceholder = GetComponentById<ContainerUI>(Badge);
        // The field is read at the time of the click, so handlers added later are called too.
        button = this.OnClick(ProfileButton, () => clicked?.Invoke());
        SetReceivers(clicked);
        SetupAvatarSnapshot();
        UpdateVipBadge(isVip);
    }

    protected override void OnDisposed()
    {
        Statuses.DeRegisterRenderer(this);
        profile = null;
        face.OrNull()?.Clean();
        base.OnDisposed();
    }

    private void Follow(Profile newProfile)
    {
        // Deregisters while GetProfileId still returns the former player's id, and registers after
        // it has changed.
        Statuses.DeRegisterRenderer(this);
        profile = newProfile;
        Statuses.RegisterRenderer(this);
        SetupAvatarSnapshot();
    }

    private void SetupAvatarSnapshot()
    {
        if (profile is not null)
            face.OrNull()?.Show(profile);
    }

    private void SetReceivers(Action? receivers)
    {
        clicked = receivers;
        button.OrNull()?.Visible = receivers is not null;
    }
}
