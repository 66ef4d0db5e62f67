/*
 * Binds the shared first screen to creations; the layout id is inherited.
 */
namespace Zephra.Social;

public sealed class ReportContentWhatsWrongView : ContentWhatsWrongView<ReportContentViewModel>;
