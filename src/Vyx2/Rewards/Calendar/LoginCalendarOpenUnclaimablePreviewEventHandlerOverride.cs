/*
 * Shows the goal of an unclaimable preview event in the same view type and template as the
 * ordinary goal preview, so changes to LoginCalendarGoalPreviewOverride affect both.
 */
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

public sealed class LoginCalendarOpenUnclaimablePreviewEventHandlerOverride(IViewManager viewManager) : LoginCalendarOpenUnClaimablePreviewEventHandler(viewManager)
{
    protected override string TemplateAddress => LoginCalendarGoalPreviewOverride.Address;

    public override void Execute(LoginCalendarOpenUnclaimablePreviewEvent eventItem) =>
        ViewManager.OpenGoalPreview<LoginCalendarGoalPreviewOverride>(TemplateAddress, eventItem.GoalModel);
}
