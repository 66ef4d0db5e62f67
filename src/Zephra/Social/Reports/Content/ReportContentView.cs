/*
 * Chooses the screens of a creation report: the category leads to the first screen or to the
 * reasons, and a chosen reason leads to the actions.
 */
namespace Zephra.Social;

public sealed class ReportContentView : ReportView<ReportContentViewModel>
{
    protected override void OnCategoryChanged()
    {
        switch (ViewModel!.Category)
        {
            case ReportCategory.None:
                OpenSubView<ReportContentWhatsWrongView>();
                break;
            case ReportCategory.Inappropriate:
                OpenSubView<ReportContentInappropriateView>();
                break;
        }
    }

    /// <summary>
    /// Called by the base view when a reason other than Default is announced.
    /// </summary>
    protected override void OpenWhatToDoSubView() => OpenSubView<ReportContentWhatToDoView>();
}
