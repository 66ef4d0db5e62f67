/*
 * Routes each profile event by its type to an overridable method. Changes of relationship or
 * online status end as ActivityBarEvents that show or hide a friend, and as online markers in
 * ProfileStatusRenderController. The two open events are only checked here for their target.
 */
using Zephra.Account;

namespace Zephra.Social;

/// <summary>Updates the friends list, the online markers and the activity bar when profiles change.</summary>
public class ProfileEventHandler : IEventHandler<ProfileEvent>
{
    public void Execute(ProfileEvent e)
    {
        switch (e.Type)
        {
            case ProfileEventType.OPEN_PROFILE_WITH_PROFILE:
                HandleOpenProfileWithProfile(e);
                break;
            case ProfileEventType.OPEN_PROFILE_WITH_PROFILE_ID:
                HandleOpenProfileWithProfileId(e);
                break;
            case ProfileEventType.ONLINE_STATUS_CHANGED:
                HandleOnlineStatusChanged(e);
                break;
            case ProfileEventType.RELATIONSHIP_STATE_CHANGED:
                HandleRelationshipStateChanged(e);
                break;
            case ProfileEventType.CLEAR_PROFILE_CACHE:
                HandleClearProfileCache(e);
                break;
        }
    }

    /// <summary>
    /// Empties the cache only; screens that hold a Profile keep the old object, while later lookups
    /// create a new one.
    /// </summary>
    protected virtual void HandleClearProfileCache(ProfileEvent e) => ProfileManager.Instance.ClearProfileCache();

    protected virtual void HandleRelationshipStateChanged(ProfileEvent e)
    {
        // Needs an event built with a profile; Profile.SetState passes itself after storing the
        // new state, so the switch sees the new value.
        var profile = e.TargetProfile!;
        // An approved friend who is offline is hidden just like a blocked player. States not
        // listed here change nothing.
        switch (profile.RelationshipState)
        {
            case RelationshipState.Undefined or RelationshipState.BlockedBySelf or RelationshipState.BlockedByOther:
            case RelationshipState.Approved when !profile.IsOnline:
                PublishFriend(ActivityBarEventType.HIDE_FRIEND, profile);
                break;
            case RelationshipState.Approved:
                // The player was already known to be online before he became a friend, so the presence service will not report it again.
                ProfileStatusRenderController.Instance.SetProfileOnlineStatus(profile.Id, isOnline: true);
                PublishFriend(ActivityBarEventType.SHOW_FRIEND, profile);
                break;
        }
    }

    /// <summary>
    /// Execute returns before this work is done, because loading the profile may need the service.
    /// </summary>
    protected virtual void HandleOnlineStatusChanged(ProfileEvent e) =>
        UpdateOnlineStatus(e.TargetProfile!, DataModels.Get<UserSession>().CancellationToken).Detach("It was not shown that a player came or went");

    protected virtual void HandleOpenProfileWithProfile(ProfileEvent e)
    {
        if (e.TargetProfile is null)
            Report.Error("Trying to open a profile popup without a profile");
    }

    protected virtual void HandleOpenProfileWithProfileId(ProfileEvent e)
    {
        if (e.TargetProfileId is null)
            Report.Error("Trying to open a profile popup without profileId");
    }

    private static async Task UpdateOnlineStatus(Profile changed, CancellationToken ct)
    {
        // Loads a missing name or level first, so the friends list gets a filled profile. Without
        // a profile or id nothing is updated.
        if (await ProfileManager.Instance.GetProfileLevelFromCacheOrService(changed.Id, ct) is not { Id: { } id } profile)
            return;

        var isFriend = Managers.RelationshipManager.GetRelationshipState(id) == RelationshipState.Approved;
        if (isFriend)
            Managers.RelationshipManager.AddToFriendsList(profile);
        // The marker is set for friends and strangers alike. A stranger who comes online gets only
        // the marker; HIDE_FRIEND is published for whoever is offline, friend or not.
        ProfileStatusRenderController.Instance.SetProfileOnlineStatus(id, changed.IsOnline);
        if (!profile.IsOnline)
            PublishFriend(ActivityBarEventType.HIDE_FRIEND, profile);
        else if (isFriend)
            PublishFriend(ActivityBarEventType.SHOW_FRIEND, profile);
    }

    private static void PublishFriend(ActivityBarEventType type, Profile profile) => EventBus.Instance.Publish(new ActivityBarEvent(type, profile.Id));
}
