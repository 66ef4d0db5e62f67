/*
 * Opens the same simple preview for an unclaimable goal, but from a template of its own, which
 * subclasses can replace through TemplateAddress.
 */
using Zephra.UI;

namespace Zephra.Rewards;

public class LoginCalendarOpenUnClaimablePreviewEventHandler(IViewManager viewManager)
    : OpenViewEventHandler<LoginCalendarOpenUnclaimablePreviewEvent>(viewManager)
{
    protected virtual string TemplateAddress => "zep_login_cal_preview_unclaimable";

    public override void Execute(LoginCalendarOpenUnclaimablePreviewEvent eventItem) =>
        ViewManager.OpenGoalPreview<LoginCalendarGoalPreview>(TemplateAddress, eventItem.GoalModel);
}
