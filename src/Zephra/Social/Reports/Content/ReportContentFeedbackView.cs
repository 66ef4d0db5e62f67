namespace Zephra.Social;

public sealed class ReportContentFeedbackView : ReportView<ReportContentFeedbackViewModel>;
