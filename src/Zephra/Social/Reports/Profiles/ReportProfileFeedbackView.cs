/*
 * Shows the outcome of a profile report through the shared feedback view.
 */
namespace Zephra.Social;

public sealed class ReportProfileFeedbackView : ReportFeedbackView<ReportProfileFeedbackViewModel>;
