/*
 * Starts a profile report with two categories, for which ReportProfileView has further lists, and
 * with Dislike, which is a reason already.
 */
namespace Zephra.Social;

[LoadableId("b24c35ff-c8c9-4e48-930b-ad9d68d9d6de")]
public sealed class ReportProfileWhatsWrongView : ReportSubView<ReportProfileViewModel>
{
    protected override void SetUpControls()
    {
        NameInButtons("inappropriate", "worried", "dislike");
        Offer("inappropriate", ReportCategory.Inappropriate);
        Offer("worried", ReportCategory.Worried);
        Offer("dislike", ReportReason.Dislike);
    }
}
