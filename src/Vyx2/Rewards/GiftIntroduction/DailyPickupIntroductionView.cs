/*
 * Displays the page that matches the type given to Show and switches the other four off. The
 * overlay and the close button both lead to Close, which starts the closing animation and leaves
 * the base close to CloseAfterAnimation. The controller waits for the view to be closed before it
 * records a hint or an explanation as seen, so the base close also decides when that is saved.
 */
using Engine.Animation;
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>Explains the daily gifts. It shows one of five pages.</summary>
public sealed class DailyPickupIntroductionView : View
{
    private static readonly int ANIMATOR_SHOW = Animator.Hash("Show");

    /// <summary>
    /// Seconds from the start of the closing animation to the base close; a value below the
    /// animation's length cuts it short.
    /// </summary>
    [Authored]
    private float CloseAnimationDuration { get; set; } = 0.5f;

    [Authored]
    private Animator Animator { get; set; } = null!;

    [Authored]
    private OverlaySettings Overlay { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    [Authored]
    private SceneObject DayOnePickedFirstTime { get; set; } = null!;

    [Authored]
    private SceneObject DayOneDidNotPickForLongTime { get; set; } = null!;

    [Authored]
    private SceneObject DayOnePickedAll { get; set; } = null!;

    [Authored]
    private SceneObject FollowingDaysDidNotPickForLongTime { get; set; } = null!;

    [Authored]
    private SceneObject FollowingDaysPickedAll { get; set; } = null!;

    public void Show(DailyPickupIntroductionType infoType)
    {
        SceneObject.SetActive(true);
        Animator.SetBool(ANIMATOR_SHOW, true);
        // Each page is compared with infoType, so a second call with another type also switches
        // the earlier page off.
        DayOnePickedFirstTime.SetActive(infoType == DailyPickupIntroductionType.DayOnePickedFirstTime);
        DayOneDidNotPickForLongTime.SetActive(infoType == DailyPickupIntroductionType.DayOneDidNotPickForLongTime);
        DayOnePickedAll.SetActive(infoType == DailyPickupIntroductionType.DayOnePickedAll);
        FollowingDaysDidNotPickForLongTime.SetActive(infoType == DailyPickupIntroductionType.FollowingDaysDidNotPickForLongTime);
        FollowingDaysPickedAll.SetActive(infoType == DailyPickupIntroductionType.FollowingDaysPickedAll);
    }

    public override void Close()
    {
        if (this.IsAlive())
            CloseAfterAnimation().Detach("The introduction to the daily gifts did not close");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Overlay.OverlayClicked += Close;
        CloseButton.Clicked.Add(Close);
    }

    private async Task CloseAfterAnimation()
    {
        Animator.SetBool(ANIMATOR_SHOW, false);
        // If Lifetime is cancelled during the wait, the base close is not reached.
        await App.Loop.Seconds(CloseAnimationDuration, Lifetime);
        base.Close();
    }
}
