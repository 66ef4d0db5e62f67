namespace Zephra.Social;

public sealed class ReportProfileFeedbackView : ReportView<ReportProfileFeedbackViewModel>;
