/*
 * Chooses the screen for each step of a profile report: a change of the view model's category
 * opens the matching list, and OpenWhatToDoSubView opens the screen for the player's wishes.
 */
namespace Zephra.Social;

public sealed class ReportProfileView : ReportView<ReportProfileViewModel>
{
    protected override void OnCategoryChanged()
    {
        switch (ViewModel!.Category)
        {
            // None is the state before any category is chosen, so it maps to the first list.
            case ReportCategory.None:
                OpenSubView<ReportProfileWhatsWrongView>();
                break;
            case ReportCategory.Inappropriate:
                OpenSubView<ReportProfileInappropriateView>();
                break;
            case ReportCategory.Worried:
                OpenSubView<ReportProfileWorriedView>();
                break;
        }
    }

    protected override void OpenWhatToDoSubView() => OpenSubView<ReportProfileWhatToDoView>();
}
