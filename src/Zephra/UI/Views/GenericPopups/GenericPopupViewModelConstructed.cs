namespace Zephra.UI;

/// <summary>A popup that a <see cref="GenericPopupBuilder"/> has put together and that opens itself.</summary>
public sealed class GenericPopupViewModelConstructed : GenericPopupViewModel, IOpenable
{
    private readonly IViewManager viewManager;

    public GenericPopupViewModelConstructed(IViewManager viewManager)
    {
        this.viewManager = viewManager;
        AcceptCommand = DeclineCommand = LinkCommand = BackCommand = NothingCommand.Default;
    }

    /// <summary>Whether the popup has gone, with or without an answer.</summary>
    public bool HasEnded { get; private set; }

    /// <summary>A popup that does not open counts as cancelled for a caller who gave a token.</summary>
    public async Task Open(string layer, PersistentState persistent, CancellationToken ct)
    {
        if (!Enum.IsDefined(persistent))
            throw new ArgumentOutOfRangeException(nameof(persistent), persistent, null);

        var view = await viewManager.OpenGenericPopupAsync(layer, persistent != PersistentState.NOT_PERSISTANT, ct);
        if (view.IsAlive())
        {
            if (persistent == PersistentState.PERSISTANT_BUT_CLOSE_ON_LOGOUT)
                view.SceneObject.AddComponent<CloseOnLogout>();
            view.ViewModel = this;
        }
        else if (ct.CanBeCanceled)
        {
            throw new OperationCanceledException(ct);
        }
    }

    public override void Dispose()
    {
        HasEnded = true;
        base.Dispose();
    }
}
