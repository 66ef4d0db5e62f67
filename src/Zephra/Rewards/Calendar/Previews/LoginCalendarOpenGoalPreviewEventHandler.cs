/*
 * Opens the simple goal preview when a goal not yet reached is to be shown; subclasses can supply
 * another template through TemplateAddress.
 */
using Zephra.UI;

namespace Zephra.Rewards;

public class LoginCalendarOpenGoalPreviewEventHandler(IViewManager viewManager) : OpenViewEventHandler<LoginCalendarOpenGoalPreviewEvent>(viewManager)
{
    protected virtual string TemplateAddress => "zep_login_cal_preview_default";

    public override void Execute(LoginCalendarOpenGoalPreviewEvent eventItem) =>
        ViewManager.OpenGoalPreview<LoginCalendarGoalPreview>(TemplateAddress, eventItem.GoalModel);
}
