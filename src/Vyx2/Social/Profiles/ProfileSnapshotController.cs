/*
 * Keeps one face snapshot in the container and ties its click to the profile set last.
 * UpdateProfile reuses the snapshot while it is alive and creates a new one otherwise; a click
 * publishes an event that asks for the profile to be opened.
 */
using Vyx2.Hud;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Shows a player's face in a container, and opens his profile when the face is clicked.</summary>
public sealed class ProfileSnapshotController(ContainerUI profilePlaceholder) : IDisposable
{
    private Profile? profile;
    private StandardProfileSnapshot? profileSnapshot;

    public void UpdateProfile(Profile profile)
    {
        this.profile = profile;
        // The handler is removed before it is added again below. Otherwise a reused snapshot would
        // publish the event twice per click after the second update.
        CleanProfileSnapshot();
        if (profileSnapshot.IsAlive())
            UIFactory.UpdateStandardProfileSnapshot(profileSnapshot, profile);
        else
            profileSnapshot = UIFactory.CreateStandardProfileSnapshot(profile, profilePlaceholder.RectTransform, renderVipBadge: true, dontDestroy: false);
        profileSnapshot.Clicked += OnProfileSnapshotClicked;
    }

    public void CleanProfileSnapshot() => profileSnapshot?.Clicked -= OnProfileSnapshotClicked;

    public void OnProfileSnapshotClicked()
    {
        if (profile is not null)
            EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, profile));
    }

    public void Dispose() => CleanProfileSnapshot();
}
