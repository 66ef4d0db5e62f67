/*
 * Lets the player choose what to do about a comment, including its removal.
 */
namespace Zephra.Social;

[LoadableId("2b064cff-9fd3-4ef3-85f9-cb0ef1ee0703")]
public sealed class ReportCommentWhatToDoView : ReportSubView<ReportCommentViewModel>
{
    protected override void SetUpControls()
    {
        OfferWishes();
        OfferWish("remove-comment", nameof(Model.WantToDelete), () => Model.WantToDelete, isOn => Model.WantToDelete = isOn);
        OfferWish("remove-all-comments", nameof(Model.WantToDeleteAll), () => Model.WantToDeleteAll, isOn => Model.WantToDeleteAll = isOn);
        // The removal toggles are wired in any case; their rows show only if the player may delete
        // the comment.
        ShowRemovals(Model.Deletable);
    }
}
