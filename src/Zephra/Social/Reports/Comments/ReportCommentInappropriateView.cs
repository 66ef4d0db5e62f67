/*
 * Binds the shared screen to comments; the layout id is inherited.
 */
namespace Zephra.Social;

public sealed class ReportCommentInappropriateView : ContentInappropriateView<ReportCommentViewModel>;
