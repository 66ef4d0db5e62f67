using Engine.Text;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>The place of a best friend or a sweetheart. The drawing is done by another icon, set in <see cref="PassThrough"/>.</summary>
public abstract class SpecialFriendIconBase : ZephraBehaviour
{
    public SpecialFriendIconBase? PassThrough { get; set; }

    public TextGraphic? ProfileName { get; set; }

    public Profile? Profile { get; private set; }

    /// <summary>The special friendship that the icon shows, or the request for one.</summary>
    [NotAuthored]
    public LabelRelationship? Relationship { get; set; }

    protected FriendsView? FriendsView { get; private set; }

    public void Setup(FriendsView? friendsView) => FriendsView = friendsView;

    public virtual void ShowProfile(Profile? profile)
    {
        Profile = profile;
        PassThrough?.ShowProfile(profile);
        ProfileName?.Text = profile?.Name ?? "";
    }

    public virtual void ClearProfile()
    {
        (Profile, Relationship) = (null, null);
        PassThrough?.ClearProfile();
        ProfileName?.Text = "";
    }

    public virtual void HidePendingOverlay() => PassThrough?.HidePendingOverlay();

    public virtual void ShowPendingOverlay() => PassThrough?.ShowPendingOverlay();

    public void Show(LabelRelationship relationship, Profile? profile)
    {
        Relationship = relationship;
        if (relationship is LabelRequest)
            ShowPendingOverlay();
        else
            HidePendingOverlay();
        ShowProfile(profile);
    }
}
