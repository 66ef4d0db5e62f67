/*
 * Opens a generic popup on the back layer, then creates its view model and lets the caller fill
 * it; if no view comes back, fill is not called.
 */
using Zephra.UI;

namespace Vyx2.Creations;

internal static class CompetitionPopups
{
    public static async Task Show<TPopup>(IViewManager viewManager, Func<TPopup, GenericPopupViewModel> fill, CancellationToken token)
        where TPopup : GenericPopupViewModel
    {
        if (await viewManager.OpenGenericPopupAsync(nameof(UIConfig.FixedLayers.Back), persistent: false, token) is { } view)
            view.ViewModel = fill(ViewModelFactory.Create<TPopup>());
    }
}
