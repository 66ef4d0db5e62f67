/*
 * Fills five reward slots, moves a progress bar and sends claimed rewards off to the top bar.
 * SetRewards stores the amounts in the slots, and Claimreward later reads them from there, so it
 * has to come second. The slots exist only after their parts have loaded; until then SetRewards
 * finds none to fill. The length of the bar is the right anchor of its container, not the fill of
 * its image.
 */
using System.Numerics;
using Engine.Animation;
using Engine.UI;
using Vyx2.Rewards;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Shows the player's rewards for a round. A bar rises and reaches one reward for each correct answer.</summary>
public sealed class ClaimRewardUI : QuizScreen
{
    public const string RewardAnimationControllerKey = "REWARD_ANIMATION_CONTROLLER_KEY";
    public const int NB_REWARDS = 5;

    private const string CollectReward = "collectReward";
    private const string ShowEffect = "showEffect";

    private ScreenParts? rewardParts;
    private TextUI? scoreText;
    private TextUI? scoreEffectText;
    private RewardSlot[] slots = [];
    private RectTransform? rewardBarContainerRect;
    private Vector2 minRewardBarFill;
    private Animator? animator;

    public override bool IsBroken => base.IsBroken || rewardParts?.HasFailed == true;

    public static Dictionary<string, object?> CreateParametersObject(AnimatorController reward) => new() { [RewardAnimationControllerKey] = reward };

    /// <param name="rewards">The rewards, one for each slot. Slots without a reward stay empty.</param>
    /// <param name="isDayPaid">Whether the player reads in place of them that there are no more today.</param>
    public void SetRewards(IReadOnlyList<QuizRoundReward>? rewards, bool isDayPaid)
    {
        Part("day-paid").Visible = isDayPaid;
        SetProgress(0f);
        foreach (var (index, slot) in slots.Index())
        {
            // The comparison is false if the list is null or too short, so such a slot gets no
            // reward and shows zero for both amounts.
            var reward = index < rewards?.Count ? rewards[index] : null;
            slot.IsVisible = !isDayPaid;
            // Halves go to the nearest even number: 2.5 becomes 2 and 3.5 becomes 4.
            slot.Show((int)MathF.Round(reward?.Xp ?? 0f, MidpointRounding.ToEven), reward?.SoftCurrency ?? 0);
        }
    }

    public void SetScore(int score)
    {
        scoreText?.SetLocalizeKey("VYX2_QUIZ_POINTS", [score]);
        scoreEffectText?.SetLocalizeKey("VYX2_QUIZ_POINTS", [score]);
    }

    /// <param name="progress">The length of the bar, from 0 to 1. A short part of the bar is always visible.</param>
    public void SetProgress(float progress) =>
        rewardBarContainerRect?.AnchorMax = new Vector2(Math.Max(minRewardBarFill.X, Math.Clamp(progress, 0f, 1f)), minRewardBarFill.Y);

    public void ResetScoreEffect()
    {
        if (animator is { IsInitialised: true })
            animator.SetBool(ShowEffect, false);
    }

    /// <summary>
    /// Returns at once. The effect starts later if the animator is not ready yet, and the wait is
    /// bound to the lifetime of the screen.
    /// </summary>
    public void ShowScoreEffect() => ShowScoreEffectOnceReady().Detach("The score of a round did not shine");

    /// <summary>Lets the reward fly to the player's balance in the top bar.</summary>
    public void Claimreward(int rewardId)
    {
        // The id is the index of the slot, beginning with 0. An index without a loaded slot
        // throws.
        var slot = slots[rewardId];
        slot.Animator.SetBool(CollectReward, true);
        SpecialEffectMovement.Instance.PlayAnimation(slot.Place, slot.Fame, slot.Coins, diamonds: 0);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "quiz_claim_reward";
        RegisterDependency<TextAsset>("quiz_reward", checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        scoreText = GetComponentById<TextUI>("score");
        scoreEffectText = GetComponentById<TextUI>("score-effect");
        animator = GetComponentById<AnimatorUI>("shine")?.AnimatorComponent;
        var fill = GetComponentById<ImageUI>("bar-fill")?.Image;
        if (fill is not null)
        {
            fill.Type = ImageType.Filled;
            fill.FillMethod = FillMethod.Horizontal;
            fill.FillOrigin = 0;
            // The image itself is always full. SetProgress shortens or lengthens the container
            // around it instead.
            fill.FillAmount = 1f;
        }

        rewardBarContainerRect = GetComponentById("bar-container")?.RectTransform;
        // The anchor from the layout is the shortest bar and also keeps its height. If its X were
        // 0.1, a progress of 0 would give 0.1, 0.5 would give 0.5, and 1.4 would give 1.
        minRewardBarFill = rewardBarContainerRect?.AnchorMax ?? default;
        // This must follow the line above: SetProgress takes the minimum and the height from that
        // field, which would still be zero.
        SetProgress(0.5f);
        rewardParts = new ScreenParts(this, "reward-", NB_REWARDS, "Failed to load rewardLoadable in Quiz! Loadable Id:", rewards =>
            slots = [.. rewards.Select(reward => new RewardSlot(reward, Animate(reward, ControllerOf(RewardAnimationControllerKey))))]);
    }

    private async Task ShowScoreEffectOnceReady()
    {
        // SetBool has to wait for the animator, and the same check makes sure that it is not null
        // on the next line.
        await App.Loop.Until(() => animator is { IsInitialised: true }, Lifetime);
        animator!.SetBool(ShowEffect, true);
    }
}
