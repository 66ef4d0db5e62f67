using Engine.Animation;

namespace Vyx2.Rewards;

/// <summary>Shows and hides a speech bubble beside the button of the reward centre in turn, as long as rewards wait.</summary>
public sealed class MainUITopLeftRewardCenterChatBubbleController : Component
{
    private float timer;

    /// <summary>Seconds for which the bubble is shown.</summary>
    public float ActiveDuration { get; set; } = 10f;

    public float InactiveDuration { get; set; } = 10f;

    public bool HasClaimableRewards => RewardCenterNotificationController.Instance.IsShowingNotifications();

    public bool IsShowing
    {
        get;
        private set
        {
            timer = value ? ActiveDuration : InactiveDuration;
            if (value == field)
                return;

            field = value;
            BubbleAnimator.SetBool("Show", value);
        }
    }

    [Authored]
    private Animator BubbleAnimator { get; set; } = null!;

    protected override void OnEnabled() => IsShowing = false;

    protected override void OnFrame()
    {
        timer -= App.Clock.DeltaTime;
        if (!HasClaimableRewards)
            IsShowing = false;
        else if (timer <= 0f)
            IsShowing = !IsShowing;
    }
}
