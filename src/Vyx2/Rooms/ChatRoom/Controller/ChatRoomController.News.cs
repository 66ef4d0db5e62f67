/*
 * Spreads news such as a new level, a new membership or new user content between the player and
 * the others in the room, and opens the profile of a clicked avatar. The player's own news arrives
 * over the event bus, is played on his avatar and then sent through the service. News of others
 * arrives as service events and runs through the same AvatarLeveledUp and AvatarBecameVip.
 * Membership and profile requests carry the visit's token, so RoomLeft cancels them.
 */
using Vyx2.Quests;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;

namespace Vyx2.Rooms;

public sealed partial class ChatRoomController
{
    public void SendNewUgcCreatedNotification(string ugcId) => service?.SendNewUgcCreatedNotification(ugcId);

    public void SendNewWaydCreatedNotification(string ugcId) => service?.SendNewWaydCreatedNotification(ugcId);

    /// <summary>
    /// Runs without a cancellable token, so a step still completes if the player leaves the room
    /// meanwhile.
    /// </summary>
    private static void CompleteIntroStep(IntroQuestId step) => IntroQuest.TryComplete(CancellationToken.None, step).Detach($"{step} was not completed");

    private void OnPlayerLeveledUp(ExperienceEvent e)
    {
        // Other experience events, and payloads without a reached level, are ignored.
        if (e is not { Type: ExperienceEventType.LEVELED_UP, Payload: ExperienceLevelledUpPayload { LevelReachedPayload.LevelReached: var level } })
            return;

        myAvatarState = AvatarState.Emoting;
        AvatarLeveledUp(myAvatarId, level);
        service?.SendAvatarLeveledUp(level);
    }

    /// <summary>
    /// The level does not affect the animation: reaching level 2 looks the same as reaching level
    /// 30.
    /// </summary>
    private void AvatarLeveledUp(int avatarId, int level) => SetAvatarEmote(avatarId, Config.LevelUpAnimationName, looped: false);

    private void YouAreNowVipPopupClosed(YouAreNowVipPopupClosedEvent e)
    {
        myAvatarState = AvatarState.Emoting;
        AvatarBecameVip(myAvatarId);
        if (TryGetProfileId(myAvatarId) is { } profileId)
            TellOthers().Detach("The room was not told of the new membership");

        async Task TellOthers()
        {
            // The others are told once the membership service confirms it, whereas the local
            // animation has already started. A missing summary counts as no member. The service is
            // read after the wait, so nothing is sent if the player has left.
            if ((await Services.ProfileMembershipService.GetMembershipSummary(profileId, visit.Token))?.IsMember() == true)
                service?.SendAvatarBecameVip();
        }
    }

    private void AvatarBecameVip(int avatarId)
    {
        SetAvatarEmote(avatarId, Config.IsNowSuperVipAnimationName, looped: false);
        // The player's own avatar gets the animation alone, without a membership request from
        // here.
        if (avatarId != myAvatarId && TryGetProfileId(avatarId) is { } profileId)
            ShowMembership().Detach("A new member is not shown as one");

        async Task ShowMembership()
        {
            if (await Services.ProfileMembershipService.GetMembershipSummary(profileId, visit.Token) is { } membership)
                ProfileStatusRenderController.Instance.SetProfileMembership(profileId, membership);
        }
    }

    private void ShowNewUgcCreatedNotification(int avatarId, string? ugcType, string? snapshotUrl, string? ugcId)
    {
        if (GetRoomAvatar(avatarId) is { } avatar && TryGetProfileId(avatarId) is { } profileId)
            ShowNewUgcCreatedNotificationEvent.OnShowNewUgcCreatedEvent(avatar, profileId, ugcType, snapshotUrl, ugcId);
    }

    private void ShowNewWaydCreatedNotification(int avatarId, string? text)
    {
        if (GetRoomAvatar(avatarId) is { } avatar && TryGetProfileId(avatarId) is { } profileId)
            ShowNewUgcCreatedNotificationEvent.OnShowNewWaydCreatedEvent(avatar, profileId, text);
    }

    private void ClickedOnAvatar(int avatarId) => ShowProfilePopup(avatarId).Detach("The profile of an avatar could not be shown");

    private async Task ShowProfilePopup(int avatarId)
    {
        try
        {
            // Without a profile id no request is made, and a profile that is not found opens
            // nothing.
            if (TryGetProfileId(avatarId) is { } profileId && await Managers.ProfileManager.GetProfileFromCacheOrService(profileId, visit.Token) is { } profile)
                EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, profile));
        }
        catch (ServiceException)
        {
            // The player can simply click again.
        }
    }
}
