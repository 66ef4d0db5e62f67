/*
 * Lets the player look at, lift and open a gift that lies in a room. SetupGift has to come first,
 * as it hands over the reward and remembers the resting place; OnObjectClicked then chooses
 * between a refusal, Levitate and Open. Open plays an emote, waits for it in EndOf and claims
 * through PickupManager, after which Collect handles success and HideIfCounted a failed claim. The
 * reward is an object that PickupManager updates in place, so its state and progress can change
 * between two clicks. After each wait the gift itself may be gone, which is why IsAlive is checked
 * before it is touched.
 */
using System.Globalization;
using System.Numerics;
using Engine.Animation;
using Engine.Drawing;
using Engine.Particles;
using Vyx2.Account;
using Vyx2.Assets;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Rewards;
using Zephra.Shops;

namespace Vyx2.Rewards;

/// <summary>A gift in a room. A click lifts it if <see cref="RoomObjectBehaviour.LoadAction"/> is set, and opens it otherwise.</summary>
public sealed class GiftPickupInChatroomBehaviour : RoomObjectBehaviour
{
    private const string IsLevitating = "isLevitating";
    private const double SecondsOfLevitation = 3;

    /// <summary>The longest wait in seconds for the opening emote. It may never begin, for example if the avatar is still loading.</summary>
    private const double LongestOpening = 6;

    private readonly List<IAssetLoader> pictures = [];
    private Reward? reward;
    private GenericItemsCollectsHandler? rewardCollectHandler;
    private string? animationName;
    private Vector3 restingPlace;
    /// <summary>
    /// Numbers the lifts, so that a wait in Levitate can tell whether a later lift or an opening
    /// has overtaken it.
    /// </summary>
    private int levitations;
    private bool isOpening;

    /// <summary>The text colour of the speech bubble that says when the gift can be opened.</summary>
    public Color FontColor { get; set; } = Color.Black;

    public Color BubbleColor { get; set; } = Color.White;

    public Vector3 Offset { get; set; }

    /// <summary>How far a lifted gift moves. It comes towards the camera, so that avatars around it do not hide it.</summary>
    public Vector3 MoveGiftInFrontPosition { get; set; } = new(1.5f, 0.61f, -1.5f);

    /// <summary>
    /// Null until the animator is initialised, so callers skip their animation step before that.
    /// </summary>
    private Animator? Animator => this.GetInChildren<Animator>() is { IsInitialised: true } animator ? animator : null;

    public void SetupGift(Reward giftReward, GenericItemsCollectsHandler collectsHandler, string? emote, PopupData popupData)
    {
        reward = giftReward;
        rewardCollectHandler = collectsHandler;
        animationName = emote;
        // Levitate and PutDown both start from this position, so the gift has to be in its place
        // before SetupGift is called.
        restingPlace = Transform.Position;
        LoadTexture("box", popupData.GiftBoxSprite);
        LoadTexture("lid", popupData.GiftLidSprite);
        LoadTexture("label", popupData.GiftLabelSprite);
        SetItemAppearance();
    }

    public override void OnObjectClicked()
    {
        // Covers a click before SetupGift and a click during an opening. Only the avatar's action
        // is finished, so one opening cannot start a second claim.
        if (reward is null || isOpening)
        {
            (ActionHandler as ExecuteBehaviourHandler)?.FinishAction();
        }
        else if (reward.IsLockedForPlayer())
        {
            reward.ReportVipOffer();
            PickupManager.Instance.SendQuillfenEvent("inactive", reward.Id);
            ServiceLocator.GetInstance<IVIPGatingController>().NotifyConditionsNotMet(VIPGatingEventType.BECOME_VIP_TO_OPEN_DAILY_VIP_GIFTS);
            ResetData();
        }
        else if (reward.State == TimeLimitedRewardsState.NotYetActive)
        {
            ChatRoomSpeechBubbles.Instance?.DisplaySpeechBubbleOnProp(GetNotYetActiveLocalizeMessage(reward.StartDate), FontColor, BubbleColor, Offset, PropId, out _);
            ResetData();
        }
        else if (LoadAction)
        {
            Levitate().Detach("A gift stays in the air");
        }
        else if (reward.State == TimeLimitedRewardsState.Active)
        {
            Open(reward).Detach("A gift could not be opened");
        }
    }

    protected override void Release()
    {
        pictures.ForEach(loader => loader.Dispose());
        base.Release();
    }

    /// <summary>
    /// Puts the day into the text of the month: 5 April gives the April text with 5. A month
    /// without a case reports an error and gives an empty text, so gifts that start in another
    /// month need a new case here.
    /// </summary>
    private static string GetNotYetActiveLocalizeMessage(DateTime date)
    {
        var key = date.Month switch
        {
            3 => "VYX2_EASTER2022_EGGDATEMARCH",
            4 => "VYX2_EASTER2022_EGGDATEAPRIL",
            10 => "VYX2_EVENTS_GIFTS_OPENDATE_OCT",
            12 => "VYX2_DAILYGIFTS_TEXT",
            _ => null,
        };
        if (key is not null)
            return string.Format(CultureInfo.InvariantCulture, Managers.LocalizationManager.Translate(key), date.Day);

        Report.Error($"No case for handing the rewards date: {date:d} The textKey will be empty.");
        return "";
    }

    private static void ToggleCarriable(AvatarController? avatar, bool isShown)
    {
        if (Controllers.Get<CarriableController>().HasCarriable)
            avatar.OrNull()?.SetVisibilityForCarriable(isShown);
    }

    private void LoadTexture(string part, string key)
    {
        // Without a key the renderer keeps the sprite it has.
        if (key.Length == 0)
            return;

        var loader = Managers.AssetManager.LoadAssetAsync<Sprite>(key);
        pictures.Add(loader);
        loader.Completed += loaded =>
        {
            // Inactive renderers are searched too, because SetItemAppearance may have hidden the
            // gift before the picture arrives.
            if (loaded.Result is not { } sprite)
                Report.Error($"Loading {key} failed! + {loaded.ErrorMessage}");
            else if (this.GetAllInChildren<SpriteRenderer>(includeInactive: true).Find(renderer => renderer.Name == part) is { } renderer)
                renderer.Sprite = sprite;
            else
                Report.Error($"The gift {Name} has no picture named {part}.");
        };
    }

    private void SetItemAppearance()
    {
        SceneObject.SetActive(reward!.State != TimeLimitedRewardsState.Expired && reward.PickupsLeft() > 0);
        var sparkles = this.GetInChildren<ParticleSystem>(includeInactive: true);
        // Compares days, not times: a gift that starts at 18:00 today sparkles from the morning
        // on, although a click still shows the speech bubble.
        if (!reward.IsLockedForPlayer() && (reward.State == TimeLimitedRewardsState.Active || reward.StartDate.Date <= Today.Date))
            sparkles?.Play();
        else
            sparkles?.Stop(clear: true);
    }

    /// <summary>Ends the avatar's actions with the gift, so that the prop is free again.</summary>
    private void ResetData()
    {
        this.Get<RoomObject>()?.DefaultInteractionOption = 0;
        ActionRunner?.CancelActions(AvatarId);
    }

    private async Task Levitate()
    {
        var levitation = ++levitations;
        // Counted from the resting place, not the current position, so a second click in the air
        // does not move the gift further.
        Transform.Position = restingPlace + MoveGiftInFrontPosition;
        Animator?.SetBool(IsLevitating, true);
        AudioMappingController.Instance.PlaySound("snd_gift_interact");
        await App.Loop.Seconds(SecondsOfLevitation, Lifetime);
        // Clicks at 0 and 2 seconds give the numbers 1 and 2. The first wait ends at 3 seconds,
        // finds 2 and does nothing; the second puts the gift down at 5 seconds.
        if (levitation == levitations)
            PutDown();
    }

    /// <summary>Puts the lifted gift back. The avatar's actions are ended only if he is still busy with the gift.</summary>
    private void PutDown()
    {
        if (this.Get<RoomObject>() is { CurrentUsers: > 0 })
            ResetData();
        Transform.Position = restingPlace;
        Animator?.SetBool(IsLevitating, false);
    }

    /// <summary>Opens the gift and claims its reward once, even if the emote is interrupted or the player leaves the room.</summary>
    private async Task Open(Reward opened)
    {
        // Read before the first wait, because the room and the profile may change during it. The
        // session's token is used instead of Lifetime, so the claim goes on when the gift
        // disappears with the room.
        var (room, session, player) = (CurrentMultiplayerChatRoom.Value, DataModels.Get<UserSession>().CancellationToken, Current.Profile!.Id);
        var avatar = room?.GetAvatarControllerFromId(AvatarId);
        var emote = animationName is { Length: > 0 } ? animationName : opened.IsForMembers() ? "gift_pickup_vip_withmanycoins" : "gift_pickup_regular_withcoins";
        SetOpening(true);
        // Makes a running Levitate wait outdated, so it does not put the gift down during the
        // opening.
        levitations++;
        (ActionHandler as ExecuteBehaviourHandler)?.FinishAction();
        Animator?.SetTrigger("hide");
        AudioMappingController.Instance.PlaySound("snd_status_updates_comments3");
        ToggleCarriable(avatar, isShown: false);
        // Published before the claim, so it does not prove that the reward has been paid.
        EventBus.Instance.Publish(new PickupPickedUpEvent(opened));

        var isClaimed = false;
        try
        {
            room?.TriggerEmote(emote, looped: false);
            await EndOf(emote, avatar, session);
            isClaimed = await PickupManager.Instance.ClaimTimeLimitedRewards(player, opened.Id, opened, session);
        }
        finally
        {
            // In the finally block, so the carried item is shown again even if the wait or the
            // claim throws.
            ToggleCarriable(avatar, isShown: true);
            if (this.IsAlive())
            {
                LieDown();
                if (!isClaimed)
                    HideIfCounted().Detach("It is not known whether a gift is still to be had");
            }
        }

        if (isClaimed)
            Collect(opened);
        else
            Report.Error($"Failed to claim Time Limited reward {opened.Id}");
    }

    private async Task EndOf(string emote, AvatarController? avatar, CancellationToken token)
    {
        // Ends at the first of these: the emote reports its end, the gift or avatar is gone, the
        // time limit passes, or the emote had begun and another has replaced it. Without hasBegun,
        // the loop would stop before the emote has started.
        var (latest, hasBegun, hasEnded) = (App.Clock.Time + LongestOpening, false, false);
        void OnAnimationEnd(string ended) => hasEnded |= ended == emote;
        avatar?.OnAnimationEnd += OnAnimationEnd;
        while (!hasEnded && this.IsAlive() && avatar.IsAlive() && App.Clock.Time < latest && !(hasBegun && CurrentEmote.Value != emote))
        {
            hasBegun = CurrentEmote.Value == emote;
            await App.Loop.NextFrame(token);
        }

        avatar?.OnAnimationEnd -= OnAnimationEnd;
    }

    private void SetOpening(bool value)
    {
        isOpening = value;
        this.Get<RoomObject>()?.Enabled = !value;
    }

    private void Collect(Reward opened)
    {
        // The claim leaves the counting to its caller. This and the quest and item steps come
        // before the IsAlive check, since they are due even if the player has left the room; only
        // the visible part needs the gift.
        PickupManager.Instance.UpdatePickup(opened);
        if (opened.IsDaily() && opened.Type == PickupManager.DailyPickupKey)
            opened.CountForDailyQuests();
        if (opened.ItemRewards is { Count: > 0 })
            PickupManager.Instance.ClaimItem(rewardCollectHandler);
        if (!this.IsAlive())
            return;

        SceneObject.SetActive(false);
        if (opened.FlyFrom(SpecialEffectMovement.FromRoom(restingPlace)))
            AudioMappingController.Instance.PlaySound("snd_gift_opened");
    }

    /// <summary>Shows the gift as it was before it was opened, since the claim may have failed, or the next day's gift may lie here.</summary>
    private void LieDown()
    {
        PutDown();
        Animator?.Rebind();
        SetOpening(false);
    }

    /// <summary>Hides the gift after a failed claim if the service has counted it and only the answer was lost.</summary>
    private async Task HideIfCounted()
    {
        // Read before the reload, which writes the new progress into this same object. If progress
        // was 1 and the service has counted the claim, it becomes 2 and the gift is hidden. If the
        // service does not answer, progress stays at 1.
        var counted = reward!.Progress;
        await PickupManager.Instance.FindReward(reward.Id, PickupRecurrence.Daily, "", Lifetime);
        // If a new opening has begun meanwhile, its own result decides whether the gift is hidden.
        if (this.IsAlive() && !isOpening && (reward.Progress > counted || reward.PickupsLeft() <= 0))
            SceneObject.SetActive(false);
    }
}
