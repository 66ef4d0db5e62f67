/*
 * Opens the preview of a calendar goal as a LoginCalendarGoalPreviewOverride, taking the template
 * address from that same class so that view type and template match.
 */
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

public sealed class LoginCalendarOpenGoalPreviewEventHandlerOverride(IViewManager viewManager) : LoginCalendarOpenGoalPreviewEventHandler(viewManager)
{
    protected override string TemplateAddress => LoginCalendarGoalPreviewOverride.Address;

    public override void Execute(LoginCalendarOpenGoalPreviewEvent eventItem) =>
        ViewManager.OpenGoalPreview<LoginCalendarGoalPreviewOverride>(TemplateAddress, eventItem.GoalModel);
}
