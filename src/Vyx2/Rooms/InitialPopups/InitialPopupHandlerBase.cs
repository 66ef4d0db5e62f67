using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>One of the popups that greet a player in his first room, one after another.</summary>
public abstract class InitialPopupHandlerBase
{
    /// <summary>Raised once, when the player is done with all that was opened; where nothing was, before <see cref="ShowPopupAsync"/> ends.</summary>
    public event Action? Closed;

    protected virtual NoticeKind Kind => NoticeKind.Greeting;

    /// <summary>Shows nothing, but may keep what it has fetched.</summary>
    public abstract Task<bool> ShouldShow(CancellationToken cancellationToken);

    public abstract Task ShowPopupAsync(CancellationToken token);

    /// <summary>Shows it in its turn, and says whether there was anything to show.</summary>
    public async Task<bool> Greet(CancellationToken token) =>
        await ShouldShow(token) && await ServiceLocator.GetInstance<INotices>().Show(Kind, ShouldShow, ShowUntilClosed).WaitAsync(token);

    protected void RaiseClosed()
    {
        var receivers = Closed;
        Closed = null;
        receivers?.Invoke();
    }

    /// <summary>Opens one after the other, and raises <see cref="Closed"/> when the last has gone.</summary>
    protected async Task CloseWith(IEnumerable<UILoadable?> popups, CancellationToken token)
    {
        foreach (var popup in popups)
            await popup.UntilClosed(token);
        RaiseClosed();
    }

    /// <summary>Raises <see cref="Closed"/> at the first event that fits; to be called before the screen is asked to open.</summary>
    protected void CloseOn<TEvent>(Predicate<TEvent> fits, CancellationToken token)
        where TEvent : EventBase
    {
        var bus = EventBus.Instance;
        bus.BindToEvent<TEvent>(OnEvent);
        token.Register(() => bus.UnbindFromEvent<TEvent>(OnEvent));

        void OnEvent(TEvent e)
        {
            if (!fits(e))
                return;

            bus.UnbindFromEvent<TEvent>(OnEvent);
            RaiseClosed();
        }
    }

    /// <summary>Raises <see cref="Closed"/> when the view has gone, or at once where it could not be opened.</summary>
    protected void CloseWith(IView? view)
    {
        if (view is null)
            RaiseClosed();
        else
            view.Destroyed += _ => RaiseClosed();
    }

    private async Task ShowUntilClosed(CancellationToken token)
    {
        var isClosed = false;
        Closed += () => isClosed = true;
        await ShowPopupAsync(token);
        await App.Loop.Until(() => isClosed, token);
    }
}
