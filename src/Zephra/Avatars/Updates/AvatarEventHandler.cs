/*
 * Turns a click on an avatar into a request to open its owner's profile. The work runs detached,
 * so Execute returns without waiting for the profile to load.
 */
using Zephra.Social;

namespace Zephra.Avatars;

/// <summary>Opens the profile of the player whose avatar was clicked.</summary>
public class AvatarEventHandler : IEventHandler<AvatarEvent>
{
    public void Execute(AvatarEvent e)
    {
        if (e.Type == AvatarEventType.AVATAR_CLICKED)
            HandleAvatarClicked(e);
    }

    protected virtual void HandleAvatarClicked(AvatarEvent e)
    {
        if (e.SelectedProfile is null)
            Report.Error("The avatar that was clicked has no profile");
        else
            OpenProfile(e).Detach("The player behind an avatar could not be shown");
    }

    private static async Task OpenProfile(AvatarEvent e)
    {
        // A profile without a name is taken as incomplete, so the full one is fetched by its id
        // and stored in the event.
        if (string.IsNullOrEmpty(e.SelectedProfile!.Name))
            e.SelectedProfile = await ProfileManager.Instance.GetProfileFromCacheOrService(e.SelectedProfile.Id, CancellationToken.None);
        // If the lookup finds nothing, no event is published.
        if (e.SelectedProfile is { } profile)
            EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, profile));
    }
}
