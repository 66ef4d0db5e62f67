/*
 * Binds the goal's reward, price and commands to the controls of the preview, and chooses the
 * texts again when the days, the month, the status or the player's standing change. UpdateTexts
 * picks a header, a description and an optional line about skipping from three things: whether the
 * player is skipping days, whether the account may claim, and whether the goal can still be
 * reached. Show then writes them.
 */
using System.Globalization;
using Engine.Text;
using Engine.UI;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>Shows a goal that the player has not reached, says how many days he lacks, and sells them.</summary>
public sealed class LoginCalendarGoalPreviewOverride : ViewModelView<GoalViewModel>
{
    public const string Address = "login_cal_preview";

    private const string YOURS_SOON_HEADER = "ZEP_LOGIN_CAL_YOURS_SOON";
    private const string YOURS_SOON_DESCRIPTION = "VYX2_LOGIN_CAL_LOGIN_NUM_MORE_DAYS";
    private const string YOURS_SOON_SKIP_DESCRIPTION = "ZEP_LOGIN_CAL_OR_SKIP";
    private const string NOT_ENOUGH_TIME_HEADER = "VYX2_LOGIN_CAL_LOGIN_NOTENOUGHTIME";
    private const string NOT_ENOUGH_TIME_DESCRIPTION = "ZEP_LOGIN_CAL_NOT_ENOUGH_DAYS_LEFT_IN_MONTH{0}_LOGIN";
    private const string NOT_ENOUGH_TIME_SKIP_DESCRIPTION = "ZEP_LOGIN_CAL_STILL_PURCHASE";
    private const string LATER_HEADER = "VYX2_LOGIN_CAL_LATER";
    private const string LATER_DESCRIPTION = "VYX2_LOGIN_CAL_LATER_TEXT";
    private const string SKIP_HEADER = "ZEP_LOGIN_CAL_SKIP";
    private const string SKIP_DESCRIPTION = "ZEP_LOGIN_CAL_INSTANT_ACCESS";
    private const string NO_TIME_SKIP_DESCRIPTION = "ZEP_LOGIN_CAL_SKIP_TO_UNREACHABLE";

    [Authored]
    private LoginCalendarRewardRendererSelectorOverride RewardSelector { get; set; } = null!;

    [Authored]
    private TemplateLocalize HeaderText { get; set; } = null!;

    [Authored]
    private TemplateLocalize DescriptionText { get; set; } = null!;

    [Authored]
    private Button BackButton { get; set; } = null!;

    [Authored]
    private Button BuyDaysButton { get; set; } = null!;

    [Authored]
    private TextGraphic BuyDaysPriceText { get; set; } = null!;

    [Authored]
    private TemplateLocalize SkipAheadText { get; set; } = null!;

    /// <summary>
    /// May be used only once a view model is set, which holds for the bindings because they are
    /// made in OnViewModelSet.
    /// </summary>
    private GoalViewModel Goal => ViewModel!;

    protected override void OnViewModelSet()
    {
        Bind(nameof(Goal.ItemReward)).To(() => RewardSelector.RenderReward(Goal));
        Bind(nameof(Goal.DaysUntilClaim)).To(UpdateTexts);
        Bind(nameof(Goal.CalendarMonthName)).To(UpdateTexts);
        Bind(nameof(Goal.Status)).To(UpdateTexts);
        Bind(nameof(Goal.SkipDayPriceHard)).To(() => BuyDaysPriceText.Text = Goal.Price.ToString(CultureInfo.InvariantCulture));
        // The button is hidden while the days cannot be bought, not merely disabled.
        Bind(BuyDaysButton).WithCanExecuteHandler(static (button, canBuy) => button.SceneObject.SetActive(canBuy)).To(Goal.BuyDaysCommand);
        Bind(BackButton).To(Goal.Close);
        // The standing is no property of the goal, so the bindings above would not notice when it
        // changes.
        this.Listen<StandingEvent>(_ => UpdateTexts());
    }

    private void UpdateTexts()
    {
        var mayClaim = AccountGate.IsOpen(Wish.ClaimFromCalendar);
        // Skipping counts only if the account may claim. A player who is skipping but may not
        // claim is therefore treated as (false, status) and gets one of the lower cases.
        switch (Goal.Skipping && mayClaim, Goal.Status)
        {
            case (true, LoginCalendarGoalState.Unclaimable):
                Show(SKIP_HEADER, NO_TIME_SKIP_DESCRIPTION, [], skipAhead: null);
                break;
            case (true, _):
                Show(SKIP_HEADER, SKIP_DESCRIPTION, [Goal.DaysUntilClaim], skipAhead: null);
                break;
            // Stands before the check of mayClaim, so a goal that is out of reach shows the lack
            // of time even to an account that may not claim.
            case (false, LoginCalendarGoalState.Unclaimable):
                Show(NOT_ENOUGH_TIME_HEADER, NOT_ENOUGH_TIME_DESCRIPTION, [Goal.CalendarMonthName], Goal.CanBuyDays() ? NOT_ENOUGH_TIME_SKIP_DESCRIPTION : null);
                break;
            case (false, _) when !mayClaim:
                Show(LATER_HEADER, LATER_DESCRIPTION, [Goal.DaysUntilClaim], skipAhead: null);
                break;
            // Left for a player who may claim, is not skipping and can still reach the goal. With
            // 3 days to go, the description is given 3 and the name of the month, and the line
            // about skipping appears only if the days can be bought.
            default:
                Show(YOURS_SOON_HEADER, YOURS_SOON_DESCRIPTION, [Goal.DaysUntilClaim, Goal.CalendarMonthName], Goal.CanBuyDays() ? YOURS_SOON_SKIP_DESCRIPTION : null);
                break;
        }
    }

    /// <summary>
    /// The arguments must fit the placeholders of the description's text; an empty list is for a
    /// text without any.
    /// </summary>
    private void Show(string header, string description, object?[] arguments, string? skipAhead)
    {
        HeaderText.Key = header;
        DescriptionText.SetKeyAndFormat(description, arguments);
        SkipAheadText.SceneObject.SetActive(skipAhead is not null);
        // Null only hides the line. Its last key stays, so that the key is not set to null.
        SkipAheadText.Key = skipAhead ?? SkipAheadText.Key;
    }
}
