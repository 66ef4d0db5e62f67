namespace Zephra.Social;

public sealed class ReportCommentView : ReportView<ReportCommentViewModel>;
