/*
 * Binds the shared first screen to comments; the layout id is inherited.
 */
namespace Zephra.Social;

public sealed class ReportCommentWhatsWrongView : ContentWhatsWrongView<ReportCommentViewModel>;
