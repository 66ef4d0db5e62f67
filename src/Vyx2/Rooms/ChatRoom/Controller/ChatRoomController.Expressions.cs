/*
 * Shows moods, emotes, activities, chat bubbles and the look of blocked players on the avatars in
 * the room. What the player does himself is sent through the service and played locally at once,
 * while the connection's events call the same SetAvatarMood and SetAvatarEmote for other avatars.
 * Both hand their work to the backlog, with the blocked check inside the callback, so it is
 * evaluated when the callback runs. Relationship events switch an avatar's material.
 */
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Quests;
using Zephra.Account;
using Zephra.Social;

namespace Vyx2.Rooms;

public sealed partial class ChatRoomController
{
    public void TriggerMood(string mood)
    {
        // Without a connection the sending is skipped, but the mood is still shown, saved and
        // counted for the quests.
        service?.SendAvatarMood(mood);
        SetAvatarMood(myAvatarId, mood);
        SaveMoodToProfileAttributes(mood).Detach("The player's mood was not saved");
        EventBus.Instance.Publish(new DailyQuestClientProgressEvent(DailyQuestId.RandomDailyChangeMood));
        CompleteIntroStep(IntroQuestId.intro_quest_2022_explore_2b_MoodSelect);
    }

    public void SetAvatarMood(int avatarId, string? mood) => backlog.Play(avatarId, AvatarBacklog.Cue.Mood, () =>
    {
        // An empty mood leaves the present one in place. A blocked avatar ignores new moods.
        if (!AvatarIsBlocked(avatarId) && !string.IsNullOrEmpty(mood))
            avatarAnimator.SetMood(mood, avatarId);
    });

    public void TriggerEmote(string emote, bool looped)
    {
        myAvatarState = AvatarState.Emoting;
        service?.SendAvatarEmote(emote, looped);
        SetAvatarEmote(myAvatarId, emote, looped);
    }

    /// <summary>
    /// Unlike TriggerEmote, this leaves myAvatarState as it is. With showOthers false, nothing is
    /// sent and the animation stays on this screen.
    /// </summary>
    public void PlayAnimationOnSelf(string animationName, bool showOthers)
    {
        if (showOthers)
            service?.SendAvatarEmote(animationName, looped: false);
        SetAvatarEmote(myAvatarId, animationName, looped: false);
    }

    public void SetAvatarEmote(int avatarId, string? emote, bool looped) => backlog.Play(avatarId, AvatarBacklog.Cue.Deed, () =>
    {
        // Cancelling comes before the check, so even an empty emote or one from a blocked avatar
        // ends what that avatar was doing.
        actionRunner.CancelActions(avatarId);
        if (AvatarIsBlocked(avatarId) || string.IsNullOrEmpty(emote))
            return;

        avatarAnimator.TriggerEmote(emote, looped, avatarId);
        // Getting up is not awaited, so the emote has already been triggered while the avatar
        // leaves its seat.
        GetAvatarControllerFromId(avatarId)?.LeaveSeat().Detach("An avatar did not get off its seat");
    });

    public void TriggerActivityForAvatarWithId(int avatarId, string activity, bool saveAcrossChatroom)
    {
        // The pet is given the same activity as its owner, so set and reset must both reach the
        // animator and PetController.
        avatarAnimator.SetActivity(activity, avatarId, saveAcrossChatroom);
        PetController.SetPetOwnerActivity(avatarId, activity);
    }

    public void ResetActivityForAvatarWithId(int avatarId)
    {
        avatarAnimator.ResetActivity(avatarId);
        PetController.StopPetActivity(avatarId);
    }

    /// <summary>
    /// Sends a line as it is, without asking whether the player may write or whether it holds his password. What he types goes through
    /// the chat field, <see cref="Rooms.SendChatMessage"/>, which asks both.
    /// </summary>
    public void SendChatMessage(string message) => service?.SendChatMessage(message);

    /// <summary>Shows a message in a speech bubble over the avatar of the player who wrote it.</summary>
    public void DisplaySpeechBubble(string message, string? profileId)
    {
        if (!GetAvatarIdFromProfileIdIfExist(profileId, out var avatarId) || AvatarIsBlocked(avatarId))
            return;

        avatarAnimator.ChatMessageReceived(message, avatarId);
        speechBubbles.DisplaySpeechBubbleOnAvatar(message, avatarId);
    }

    public bool AvatarIsBlocked(int avatarId) => Managers.RelationshipManager.IsBlockedBySelf(TryGetProfileId(avatarId));

    private static async Task SaveMoodToProfileAttributes(string mood)
    {
        // Choosing the same mood twice causes one save, because the second call finds it in the
        // attributes already.
        if (MyProfile.Instance.Attributes is not { } attributes || attributes.Mood == mood)
            return;

        attributes.SetMood(mood);
        // The session's token is used instead of the visit's, so leaving the room does not cancel
        // the save.
        await MyProfile.Instance.SaveAttributesAdditionalData(DataModels.Get<UserSession>().CancellationToken);
    }

    private static void SetAvatarBlockedState(SkeletalAvatarRenderer? renderer, bool blocked)
    {
        if (renderer is null)
            return;

        // A newly arrived avatar may still be flashing, and the end of that effect would restore the normal material.
        App.Tweens.Kill(renderer);
        if (!blocked)
        {
            renderer.TrySwitchToNormalMaterial(out _);
        }
        else if (renderer.TrySwitchToFillMaterial(out var fill))
        {
            // The colour and the fill amount are set on the material that the switch has returned,
            // so they are skipped if the switch fails.
            fill.SetColor("_FillColor", Config.BlockedAvatarColor);
            fill.SetFloat("_FillPhase", Config.BlockedAvatarFillAmount);
        }
    }

    private void SetAvatarBlockedState(int avatarId, bool blocked) => SetAvatarBlockedState(GetRoomAvatar(avatarId)?.GetInChildren<SkeletalAvatarRenderer>(), blocked);

    private void RelationshipAdded(string profileId)
    {
        // The event also comes for relationships that are not blocks, which the second condition
        // filters out.
        if (!GetAvatarIdFromProfileIdIfExist(profileId, out var avatarId) || !AvatarIsBlocked(avatarId))
            return;

        SetAvatarBlockedState(avatarId, blocked: true);
        // Goes straight to the animator, because SetAvatarMood would ignore an avatar that is now
        // blocked.
        avatarAnimator.SetMood(ChatRoomUserData.DefaultMood, avatarId);
    }

    private void RelationshipRemoved(string profileId)
    {
        // Another relationship may have ended while the block remains, so the block is checked
        // again. The earlier mood is not brought back here.
        if (!Managers.RelationshipManager.IsBlockedBySelf(profileId) && GetAvatarIdFromProfileIdIfExist(profileId, out var avatarId))
            SetAvatarBlockedState(avatarId, blocked: false);
    }
}
