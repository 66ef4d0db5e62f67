/*
 * Binds one author at a time to a picture, a name and an optional member mark. Show releases the
 * former author, draws the new one, and then subscribes to profile updates and membership changes.
 * Release ends both subscriptions, so it has to be called when the row is no longer used.
 */
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Shows the author's picture and name beside a message, and updates them when his profile changes.</summary>
public sealed class MessengerUserDataDisplayer : IMembershipStatusRenderer
{
    private readonly AvatarSnapshotUI avatar;
    private readonly PlayerName name;
    private readonly UIBase? memberMark;

    /// <param name="button">Opens the author's profile.</param>
    public MessengerUserDataDisplayer(AvatarSnapshotUI avatar, PlayerName name, UIBase? memberMark = null, ButtonUI? button = null)
    {
        this.avatar = avatar;
        this.name = name;
        this.memberMark = memberMark;
        memberMark?.Visible = false;
        button?.Clicked += OpenProfile;
    }

    public Profile? Profile { get; private set; }

    public string? Name => name.Text;

    public float Height => avatar.RectTransform.Height;

    public void Show(Profile? profile)
    {
        Release();
        Profile = profile;
        Render();
        profile?.OnProfileUpdated += Render;
        ProfileStatusRenderController.Instance.RegisterRenderer(this);
    }

    public void Release()
    {
        ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
        // The handler can be detached only while Profile still refers to the old author, so
        // Profile is cleared last.
        Profile?.OnProfileUpdated -= Render;
        Profile = null;
    }

    public string GetProfileId() => Profile?.Id ?? "";

    public void RenderVip(Membership membership)
    {
        // Updates the membership signs without loading the picture again.
        name.ShowMembership(membership.IsMember());
        memberMark?.Visible = membership.IsMember();
    }

    private void Render()
    {
        var isMember = Profile?.IsMember == true;
        // A missing profile and an empty name both give "Unknown", which also serves as the
        // placeholder while the author is looked up.
        name.Show(Profile?.Name is { Length: > 0 } known ? known : "Unknown", isMember);
        memberMark?.Visible = isMember;
        avatar.Show(Profile);
    }

    private void OpenProfile()
    {
        if (Profile is not null)
            EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, Profile));
    }
}
