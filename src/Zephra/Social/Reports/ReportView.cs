using Zephra.UI;

namespace Zephra.Social;

/// <summary>Shows a part of the way from a complaint to a report.</summary>
public abstract class ReportView<TViewModel> : ViewModelView<TViewModel>
    where TViewModel : ViewModel
{
    protected override void OnViewModelSet()
    {
    }
}
