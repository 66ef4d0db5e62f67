/*
 * Puts the previous and the current number of days into two texts and plays the animation that
 * changes between them.
 */
using System.Globalization;
using Engine.Animation;
using Engine.Text;

namespace Zephra.Rewards;

/// <summary>An animated counter that changes from yesterday's number of days to today's.</summary>
public sealed class LoginCalendarDaysCounter : Component
{
    [Authored]
    private TextGraphic PreviousDayText { get; set; } = null!;

    [Authored]
    private TextGraphic CurrentDayText { get; set; } = null!;

    [Authored]
    private Animator Animation { get; set; } = null!;

    public void SetProgress(int progress)
    {
        // Progress 5 shows 4 and then 5; progress 0 shows 0 twice instead of -1.
        PreviousDayText.Text = Math.Max(progress - 1, 0).ToString(CultureInfo.InvariantCulture);
        CurrentDayText.Text = progress.ToString(CultureInfo.InvariantCulture);
        Animation.Play("zep_login_cal_counter_animation");
        // The new numbers may differ in width from the old ones.
        App.Layout.MarkForRebuild(RectTransform);
    }
}
