/*
 * Adds the avatar snapshot and the VIP and pending overlays to the name handling of the base
 * class.
 */
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Draws the face of a special friend.</summary>
public sealed class SpecialFriendIcon : SpecialFriendIconBase
{
    public AvatarSnapshot Snapshot { get; set; } = null!;

    public SceneObject PendingOverlay { get; set; } = null!;

    public SceneObject VipOverlay { get; set; } = null!;

    public override void ShowProfile(Profile? profile)
    {
        base.ShowProfile(profile);
        Snapshot.SceneObject.SetActive(profile is not null);
        // A null profile compares as false here, so the overlay is hidden for it too.
        VipOverlay.SetActive(profile?.IsMember == true);
        if (profile is not null)
            Snapshot.Show(profile);
    }

    public override void ClearProfile()
    {
        base.ClearProfile();
        Snapshot.Clear();
        Snapshot.SceneObject.SetActive(false);
        VipOverlay.SetActive(false);
        // ShowProfile does not touch this overlay, so without this line a cleared place would
        // still look like a pending request.
        HidePendingOverlay();
    }

    public override void HidePendingOverlay() => PendingOverlay.SetActive(false);

    public override void ShowPendingOverlay() => PendingOverlay.SetActive(true);
}
