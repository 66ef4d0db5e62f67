/*
 * Leads one podium through the phases of a round by driving its animator, avatar, curtain shadow,
 * stars and button. Most phase methods first call ResetState and then stop if Player is null,
 * which marks an empty podium. Choices on the stars and the button leave through RatingGiven and
 * ReadyForJudgment, and the contestants' row sends back how many ratings are still missing. The
 * avatar's usual clothes are remembered when its model is set, and put back when the round ends.
 */
using System.Globalization;
using System.Numerics;
using Engine.Particles;
using Engine.Text;
using Vyx2.Analytics;
using Vyx2.Avatars;
using Vyx2.Rewards;
using Zephra.Assets;
using Zephra.Social;

namespace Vyx2.MiniGames;

/// <summary>The podium of one contestant, with his avatar, his curtain and the stars for rating him.</summary>
public sealed class DressUpPodium : StagePodium
{
    private const string Idle = "idle";
    private const string ShowChallenge = "show_challenge";
    private const string DressUpPhase = "dressup_phase";
    private const string ShowOffPhase = "showoff_phase";
    private const string RatingPhase = "rating_phase";
    private const string Reveal = "winner_phase_reveal";
    private const string RoundWinner = "winner_phase_winner";
    /// <summary>
    /// Used for two orders: that in which the curtains open and that in which the scores are
    /// revealed.
    /// </summary>
    private const string RevealNumber = "reveal_number";
    private const string IsSelf = "is_self";
    private const string IsGameWinner = "is_game_winner";

    private const double SecondsUntilOwnClothes = 0.55;
    private const double SecondsUntilApplause = 0.45;

    private PodiumAvatar? avatar;
    private IReadOnlyList<IVyxAvatarItemModel>? defaultClothes;
    private DressUpGameValue? gameValues;
    /// <summary>
    /// ShowRatingTime checks this after each frame; clearing it is how the running loop is stopped.
    /// </summary>
    private bool timerIsRunning;
    private int ratingReward;
    /// <summary>
    /// Lets the bonus appear once per rating phase; SetRatingState clears it.
    /// </summary>
    private bool ratingRewardShown;

    /// <summary>Raised after a rating, with the profile id, the stars, and whether to send the rating even if it is unchanged.</summary>
    public event Action<string, int, bool>? RatingGiven;

    /// <inheritdoc cref="DoneButton.Pressed"/>
    public event Action<bool>? ReadyForJudgment;

    public bool IsMyProfile { get; private set; }

    /// <summary>
    /// Null means that the podium is free.
    /// </summary>
    public string? ProfileId => Player?.Id;

    /// <summary>The contestant's avatar. Setting it also stores the outfit that the avatar wears, so that it can be restored after a round.</summary>
    [NotAuthored]
    public VyxAvatarModel? AvatarModel
    {
        get;
        private set
        {
            field = value;
            defaultClothes = value?.GetItemsByTypes(AvatarContentConstants.DressUpDefaultOutfit);
        }
    }

    [Authored]
    private DoneButton DoneButton { get; set; } = null!;

    [Authored]
    private CurtainShadow CurtainShadow { get; set; } = null!;

    [Authored]
    private DressUpAvatarAnimator AvatarAnimator { get; set; } = null!;

    [Authored]
    private SceneObject RatingStarsContainer { get; set; } = null!;

    [Authored]
    private RatingStar[] Stars { get; set; } = [];

    [Authored]
    private TextGraphic RatingReward { get; set; } = null!;

    [Authored]
    private SceneObject RatingCountContainer { get; set; } = null!;

    [Authored]
    private TemplateLocalize RatingsLeftForRewardLocale { get; set; } = null!;

    /// <summary>Particles that are shown until the player has rated this contestant.</summary>
    [Authored]
    private ParticleSystem RatingContainerParticles { get; set; } = null!;

    public void Init(DressUpGameValue values)
    {
        gameValues = values;
        ShowDefaultRating();
    }

    public void AddContestantMe(Profile newProfile, int initialScore, VyxAvatarModel avatarModel)
    {
        // The flag and the player come first, because the renderer and the colour of the name
        // depend on them.
        IsMyProfile = true;
        Player = newProfile;
        AvatarModel = avatarModel;
        CreateRenderer(avatarModel);
        SetInitialValues(newProfile, initialScore);
        Animator.SetBool(IsSelf, true);
    }

    /// <summary>Adds a contestant. The podium is reserved at once, before his avatar has loaded.</summary>
    public async Task AddContestant(Profile newProfile, int initialScore, CancellationToken token)
    {
        (IsMyProfile, Player) = (false, newProfile);
        // Player is already set during this wait, so phase methods treat the podium as occupied
        // although no avatar stands on it yet.
        var model = AvatarModel = await AvatarModelHelper.LoadModelFromProfileId(newProfile.Id!, token, completeInventoryData: true);
        Animator.SetBool(IsSelf, false);
        // If no model could be loaded, the podium stays reserved but shows neither avatar nor
        // name.
        if (model is null)
            return;

        CreateRenderer(model);
        SetInitialValues(newProfile, initialScore);
        // The phase may have begun while the avatar was loading, so the podium catches up here. In
        // other phases it joins at the next change.
        if (gameValues?.State == GameState.dressup_phase)
            SetDressUpState();
        else if (gameValues?.State == GameState.waiting_for_players)
            SetPodiumTrigger(DressUpStateWaitingForPlayers.AnimatorTrigger);
    }

    /// <summary>
    /// Returns true in every case.
    /// </summary>
    public bool RemoveContestant()
    {
        ResetState();
        ShowNameOf(null);
        SetScore(-1);
        SetToIdle();
        DestroyAvatar();
        Player = null;
        AvatarModel = null;
        IsMyProfile = false;
        SpeechBubble.SceneObject.SetActive(false);
        return true;
    }

    public void SetToIdle() => Animator.SetTrigger(Idle);

    /// <summary>
    /// Takes the id of an integer parameter, not its name, and sets it to 1.
    /// </summary>
    public void SetPodiumTrigger(int trigger) => Animator.SetInteger(trigger, 1);

    /// <summary>
    /// Brings the podium back to a neutral state between phases: stars, count and sparkle are
    /// hidden, the rating timer stops, and hiding the button also ends its countdown. Calling it
    /// repeatedly does no harm, which lets each phase begin with it.
    /// </summary>
    public void ResetState()
    {
        StopRatingTime();
        RatingCountContainer.SetActive(false);
        RatingStarsContainer.SetActive(false);
        RatingContainerParticles.SceneObject.SetActive(false);
        DoneButton.Hide();
    }

    public void SetShowChallenge()
    {
        // Comes before the check for a player, so that an empty podium is cleared as well.
        ResetState();
        if (Player is null)
            return;

        Animator.SetBool(IsSelf, IsMyProfile);
        Animator.SetTrigger(ShowChallenge);
    }

    public void SetDressUpState()
    {
        ResetState();
        if (Player is null)
            return;

        Animator.SetTrigger(DressUpPhase);
        DoneButton.Show(IsMyProfile);
        // The button divides by the full time, so a time of zero starts no countdown. With 90 of
        // 120 seconds left, it starts three quarters full.
        if (gameValues is { TimeToDressUpInSeconds: > 0 } values)
            DoneButton.CountDown(values.DressUpTimeRemainingSeconds, values.TimeToDressUpInSeconds);
    }

    public void EndDressUpState() => ResetState();

    public void SetRatingState()
    {
        ResetState();
        ShowDefaultRating();
        if (Player is null)
            return;

        // Has to happen before the ratings are counted, or the bonus of an earlier round would
        // block this one.
        ratingRewardShown = false;
        Animator.SetBool(IsSelf, IsMyProfile);
        Animator.SetTrigger(RatingPhase);
        // The player's own podium shows how many he has rated; the others show the stars with
        // which he rates them.
        RatingCountContainer.SetActive(IsMyProfile);
        RatingStarsContainer.SetActive(!IsMyProfile);
        if (IsMyProfile)
            AvatarAnimator.Thinking();
        else
            ShowSparkle();
    }

    public void ExitRatingState() => ResetState();

    /// <summary>
    /// Call it after SetRatingState, whose reset would stop the timer again.
    /// </summary>
    public void StartRatingTime()
    {
        timerIsRunning = true;
        ShowRatingTime().Detach("The time to rate is not shown");
    }

    /// <param name="revealNumber">The position of the podium in the order in which the scores are shown.</param>
    public void RevealScore(int revealNumber)
    {
        // The number is set before the trigger, so that it is in place when the reveal starts.
        Animator.SetInteger(RevealNumber, revealNumber);
        Animator.SetTrigger(Reveal);
    }

    public void SetShowOffNumber(int number) => Animator.SetInteger(RevealNumber, number);

    public void ShowSelectedOutfit(DressUpRevealPlayerPayload outfit)
    {
        Animator.SetTrigger(ShowOffPhase);
        // The player's own avatar keeps what it is wearing; only the others are dressed from the
        // outfit received.
        if (!IsMyProfile && AvatarModel is { } model)
            DressUpHelper.Dress(model, outfit, defaultClothes);
    }

    /// <summary>
    /// Removes the clothes of the default outfit's types first, so that nothing chosen in the round
    /// remains. Without remembered clothes, it only removes.
    /// </summary>
    public void ResetOutfit() => AvatarModel?.RemoveTypesAndAddItems(AvatarContentConstants.DressUpDefaultOutfit, defaultClothes ?? []);

    public void SetRoundWinner(bool isWinner)
    {
        if (!isWinner)
        {
            AvatarAnimator.Wrong();
            return;
        }

        Animator.SetTrigger(RoundWinner);
        AvatarAnimator.Correct();
        Log.Info(Player?.Name + " wins the round!!!");
    }

    /// <summary>Ends the round. The avatar jumps and then wears its own clothes again.</summary>
    public void RoundEnd() => EndRound(Lifetime).Detach("A contestant did not get his clothes back");

    public void SetGameWinner(bool isWinner)
    {
        // Also set to false for everybody else, so that no flag from an earlier game remains.
        Animator.SetBool(IsGameWinner, isWinner);
        if (isWinner)
            AvatarAnimator.GameWinner();
    }

    public void SetRatingsLeftForReward(int currentlyRated, int totalRatings)
    {
        // The bonus appears when all others are rated. With 2 of 3 rated nothing happens, but if
        // the third leaves, 2 of 2 triggers it. Changing a rating later does not repeat it, and a
        // total of 0 never triggers it.
        if (currentlyRated == totalRatings && totalRatings > 0 && !ratingRewardShown)
        {
            ratingRewardShown = true;
            QuillfenEntityActionHandler.CreateEvent(
                nameof(QuillfenFeatureName.game_dressup), "rating_reward", "xp", ratingReward.ToString(CultureInfo.InvariantCulture));
            SpecialEffectMovement.Instance.PlayAnimation(Vector3.Zero, ratingReward, 0, 0);
        }

        RatingsLeftForRewardLocale.SetKeyAndFormat("VYX2_DRESSUP_RATED_BONUS", currentlyRated, totalRatings);
    }

    /// <summary>
    /// Must be called before the last rating is counted, because the bonus shows the amount stored
    /// here. The whole display is hidden if there is no reward.
    /// </summary>
    public void SetRatingRewardAvailable(int fame)
    {
        ratingReward = fame;
        RatingReward.Text = fame.ToString(CultureInfo.InvariantCulture);
        RatingReward.Transform.Parent!.SceneObject.SetActive(fame > 0);
    }

    public void ShowUserChat(string message)
    {
        // The avatar's talking depends on the length of the message. Without an avatar, only the
        // speech bubble appears.
        avatar?.Controller.Talk(message.Length);
        SpeechBubble.SetText(message, reappear: true);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        DoneButton.Pressed += isReady => ReadyForJudgment?.Invoke(isReady);
        ResetState();
        SetToIdle();
        Array.ForEach(Stars, star => star.RatingSelected += OnRatingSelected);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The setter also drops the remembered clothes.
        AvatarModel = null;
    }

    private void CreateRenderer(VyxAvatarModel model)
    {
        // An avatar from an earlier call is removed first, so that two never stand on one podium.
        DestroyAvatar();
        avatar = new PodiumAvatar(PlayerPosition, ProfileId, model, IsVip, changes: IsMyProfile);
        AvatarAnimator.SetController(avatar.Controller);
        CurtainShadow.SetAvatar(avatar.Renderer);
    }

    private void DestroyAvatar()
    {
        // The shadow and the animator let go of the avatar before it is destroyed, so that neither
        // keeps using it.
        CurtainShadow.SetAvatar(null);
        AvatarAnimator.SetController(null);
        avatar?.Destroy();
        avatar = null;
    }

    private void SetInitialValues(Profile player, int score)
    {
        // Members have a name label of their own, so the colour goes to the label that fits the
        // player.
        ShowNameOf(player);
        (player.IsMember ? PlayerNameVip : PlayerName).Color = IsMyProfile ? OwnNameColor : NameColor;
        SetScore(score);
    }

    private void ShowDefaultRating() => Array.ForEach(Stars, star => star.SetDefaultRating(gameValues?.DefaultRatingValue ?? 0));

    private void ShowSparkle()
    {
        RatingContainerParticles.SceneObject.SetActive(true);
        RatingContainerParticles.Play();
    }

    private void OnRatingSelected(int rating)
    {
        RatingContainerParticles.SceneObject.SetActive(false);
        // Passes false, because a click on the same rating need not be sent again.
        if (ProfileId is { } id)
            RatingGiven?.Invoke(id, rating, false);
        Array.ForEach(Stars, star => star.SetRatedState());
    }

    private async Task ShowRatingTime()
    {
        var values = gameValues!;
        // The delay is taken from both times, so the display starts at zero and covers only the
        // time in which rating is possible. With 20 seconds in whole and 15 left, it shows 1 -
        // 15/20 = 0.25.
        var whole = values.TimeToRateInSeconds - DressUpStateRating.PhaseDelay;
        var left = values.RatingTimeRemainingSeconds - DressUpStateRating.PhaseDelay;
        while (left > 0f)
        {
            ShowTime(StageTime.InSteps(1f - (left / whole)));
            await App.Loop.NextFrame(Lifetime);
            // The phase may have ended during the frame. StopRatingTime has then already emptied
            // the display, so the loop just leaves.
            if (!timerIsRunning)
                return;

            left -= App.Clock.DeltaTime;
        }

        StopRatingTime();
    }

    private void StopRatingTime()
    {
        timerIsRunning = false;
        ShowTime(0f);
    }

    /// <summary>
    /// Takes one second in all: the jump, the change of clothes after 0.55 seconds, and the
    /// applause 0.45 seconds later.
    /// </summary>
    private async Task EndRound(CancellationToken token)
    {
        ResetState();
        AvatarAnimator.Jump();
        await App.Loop.RealSeconds(SecondsUntilOwnClothes, token);
        ResetOutfit();
        await App.Loop.RealSeconds(SecondsUntilApplause, token);
        // The contestant may have left during the waits, and an empty podium gets no applause.
        if (AvatarModel is null)
            return;

        DressUpSounds.Play(DressUpSounds.SOUND_SHOWOFF_CROWD);
        AvatarAnimator.Clap();
    }
}
