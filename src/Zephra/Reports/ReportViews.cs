/*
 * Gives the report views a common base that fixes the kind of view model each one takes. The
 * concrete views differ only in that type argument.
 */
using Zephra.Views;

namespace Zephra.Reports;

/// <summary>Shows a part of the way from a complaint to a report.</summary>
public abstract class ReportView<TViewModel> : ViewModelView<TViewModel>
    where TViewModel : ViewModel
{
    /// <summary>
    /// Does nothing by default, so a view overrides it only if it has to react to its model.
    /// </summary>
    protected override void OnViewModelSet()
    {
    }
}

public sealed class ReportProfileView : ReportView<ReportProfileViewModel>;

public sealed class ReportContentView : ReportView<ReportContentViewModel>;

public sealed class ReportCommentView : ReportView<ReportCommentViewModel>;

public sealed class ReportProfileFeedbackView : ReportView<ReportProfileFeedbackViewModel>;

public sealed class ReportContentFeedbackView : ReportView<ReportContentFeedbackViewModel>;
