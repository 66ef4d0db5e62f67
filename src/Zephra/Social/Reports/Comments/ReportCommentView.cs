/*
 * Chooses the screens of a comment report: the category leads to the first screen or to the
 * reasons, and a chosen reason leads to the actions.
 */
namespace Zephra.Social;

public sealed class ReportCommentView : ReportView<ReportCommentViewModel>
{
    protected override void OnCategoryChanged()
    {
        switch (ViewModel!.Category)
        {
            case ReportCategory.None:
                OpenSubView<ReportCommentWhatsWrongView>();
                break;
            case ReportCategory.Inappropriate:
                OpenSubView<ReportCommentInappropriateView>();
                break;
        }
    }

    /// <summary>
    /// Called by the base view when a reason other than Default is announced.
    /// </summary>
    protected override void OpenWhatToDoSubView() => OpenSubView<ReportCommentWhatToDoView>();
}
