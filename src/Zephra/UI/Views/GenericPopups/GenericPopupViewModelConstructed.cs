namespace Zephra.UI;

/// <summary>A popup built by a <see cref="GenericPopupBuilder"/>. It can open itself.</summary>
public sealed class GenericPopupViewModelConstructed : GenericPopupViewModel, IOpenable
{
    private readonly IViewManager viewManager;

    public GenericPopupViewModelConstructed(IViewManager viewManager)
    {
        this.viewManager = viewManager;
        AcceptCommand = DeclineCommand = LinkCommand = BackCommand = NothingCommand.Default;
    }

    /// <summary>Whether the popup is closed, with or without an answer.</summary>
    public bool HasEnded { get; private set; }

    /// <summary>If the popup cannot be opened, throws <see cref="OperationCanceledException"/>, but only if the token can be cancelled.</summary>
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
