using Zephra.UI;

namespace Zephra.Views;

/// <summary>A popup that a <see cref="GenericPopupBuilder"/> has put together and that opens itself.</summary>
public sealed class GenericPopupViewModelConstructed(IViewManager viewManager) : GenericPopupViewModel, IOpenable
{
    /// <summary>A popup that does not open counts as cancelled for a caller who gave a token.</summary>
    public async Task Open(string layer, PersistentState persistent, CancellationToken ct)
    {
        if (persistent is not (PersistentState.NOT_PERSISTANT or PersistentState.PERSISTANT))
            throw new ArgumentOutOfRangeException(nameof(persistent), persistent, null);

        var view = await viewManager.OpenGenericPopupAsync(layer, persistent == PersistentState.PERSISTANT, ct);
        if (view.IsAlive())
            view.ViewModel = this;
        else if (ct.CanBeCanceled)
            throw new OperationCanceledException(ct);
    }
}
