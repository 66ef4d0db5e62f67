/*
 * Binds the shared screen to creations; the layout id is inherited.
 */
namespace Zephra.Social;

public sealed class ReportContentInappropriateView : ContentInappropriateView<ReportContentViewModel>;
