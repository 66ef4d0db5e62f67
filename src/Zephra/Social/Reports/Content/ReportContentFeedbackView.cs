/*
 * Adds the removal of comments to the general outcomes, because reports about creations and
 * comments both end in this view.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed class ReportContentFeedbackView : ReportFeedbackView<ReportContentFeedbackViewModel>
{
    protected override void OnViewModelSet(UILoadable loadable)
    {
        base.OnViewModelSet(loadable);
        ShowOutcome("comment-removed", nameof(Model.DeleteSuccess), () => Model.DeleteSuccess);
        ShowOutcome("comments-removed", nameof(Model.DeleteAllSuccess), () => Model.DeleteAllSuccess);
    }
}
