using System.Reflection;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Shows the screens of a report one at a time; the player's choices in the model decide which one is next.</summary>
public abstract class ReportView<TViewModel> : ViewModelView<TViewModel>
    where TViewModel : ReportViewModel
{
    private ReportSubView<TViewModel>? subView;
    private int openings;

    public override void Close()
    {
        CloseSubView();
        base.Close();
    }

    protected override void OnViewModelSet()
    {
        Bind(nameof(ViewModel.Reason)).To(OnReasonChanged);
        Bind(nameof(ViewModel.Category)).To(OnCategoryChanged);
    }

    protected abstract void OnCategoryChanged();

    protected abstract void OpenWhatToDoSubView();

    protected void OpenSubView<T>()
        where T : ReportSubView<TViewModel> => Open<T>().Detach("A screen of a report did not open");

    private void OnReasonChanged()
    {
        if (ViewModel!.Reason != ReportReason.Default)
            OpenWhatToDoSubView();
    }

    private async Task Open<T>()
        where T : ReportSubView<TViewModel>
    {
        CloseSubView();
        var opening = openings;
        var layout = typeof(T).GetCustomAttribute<LoadableIdAttribute>() ?? throw new InvalidOperationException($"{typeof(T).Name} names no layout.");
        var opened = await ServiceLocator.GetInstance<IViewManager>().OpenLoadableAsync<T>(layout.LoadableId, Transform, CancellationToken.None);
        if (opening != openings || IsDestroyed)
            opened?.Close();
        else if (opened is null)
            Close();
        else
            (subView = opened).ViewModel = ViewModel;
    }

    /// <summary>Closes the current screen. If it is still loading, it is closed as soon as it has loaded.</summary>
    private void CloseSubView()
    {
        openings++;
        subView.OrNull()?.Close();
        subView = null;
    }
}
