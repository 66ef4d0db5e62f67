/*
 * Offers only the general actions for a creation.
 */
namespace Zephra.Social;

[LoadableId("2b064cff-9fd3-4ef3-85f9-cb0ef1ee0703")]
public sealed class ReportContentWhatToDoView : ReportSubView<ReportContentViewModel>
{
    protected override void SetUpControls()
    {
        OfferWishes();
        // The layout is shared with comments, so their rows must be hidden.
        ShowRemovals(false);
    }
}
