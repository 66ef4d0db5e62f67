/*
 * Lists worries about a profile. The first three entries are Dangerous reasons, whose reports are
 * sent at once; Inappropriate is a category with its own list, and Dislike has normal severity.
 */
namespace Zephra.Social;

[LoadableId("cd2b6a59-e334-4468-8dd6-87bb52ae8a25")]
public sealed class ReportProfileWorriedView : ReportSubView<ReportProfileViewModel>
{
    protected override void SetUpControls()
    {
        NameInButtons("self-harm", "endangered-child", "stolen-account", "inappropriate", "dislike");
        Offer("self-harm", ReportReason.SelfHarm);
        Offer("endangered-child", ReportReason.EndangeredChild);
        Offer("stolen-account", ReportReason.StolenAccount);
        Offer("inappropriate", ReportCategory.Inappropriate);
        Offer("dislike", ReportReason.Dislike);
    }
}
