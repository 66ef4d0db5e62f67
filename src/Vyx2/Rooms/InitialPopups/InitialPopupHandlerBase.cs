using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Base class for the popups that are shown one after another when the player enters his first room of a session.</summary>
public abstract class InitialPopupHandlerBase
{
    /// <summary>
    /// Raised once, when the player has closed everything that was opened. If nothing was, it is raised before <see cref="ShowPopupAsync"/> ends.
    /// </summary>
    public event Action? Closed;

    /// <summary>Whether the popup is about today only. Such a popup is shown even if there are already as many others as one session may have.</summary>
    public virtual bool IsOnlyForToday => false;

    protected virtual NoticeKind Kind => NoticeKind.Greeting;

    /// <summary>Whether the player has done what the popup waits for. Asked only when its turn has come. If not, the popup is left out.</summary>
    protected virtual bool IsTimely => true;

    /// <summary>Whether the popup applies now. Must not show anything, but may keep loaded data for <see cref="ShowPopupAsync"/>.</summary>
    public abstract Task<bool> ShouldShow(CancellationToken cancellationToken);

    public abstract Task ShowPopupAsync(CancellationToken token);

    /// <summary>Waits until no other notice is open, then shows the popup. Returns whether there was anything to show.</summary>
    public virtual async Task<bool> Greet(CancellationToken token) => await ShouldShow(token)
        && await ServiceLocator.GetInstance<INotices>().Show(Kind, async session => IsTimely && await ShouldShow(session), ShowUntilClosed).WaitAsync(token);

    protected void RaiseClosed()
    {
        var receivers = Closed;
        Closed = null;
        receivers?.Invoke();
    }

    /// <summary>Raises <see cref="Closed"/> when all these popups are closed. They are opened one after another.</summary>
    protected async Task CloseWith(IEnumerable<UILoadable?> popups, CancellationToken token)
    {
        foreach (var popup in popups)
            await popup.UntilClosed(token);
        RaiseClosed();
    }

    /// <summary>Raises <see cref="Closed"/> at the first event that matches. Must be called before the screen is opened.</summary>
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

    /// <summary>Raises <see cref="Closed"/> when the view is destroyed, or at once if it could not be opened.</summary>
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
