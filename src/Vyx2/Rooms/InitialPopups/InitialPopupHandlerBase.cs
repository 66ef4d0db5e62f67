using Vyx2.Creations;
using Vyx2.Hud;
using Vyx2.Rewards;
using Vyx2.UI;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>One of the popups that greet a player in his first room, one after another.</summary>
public abstract class InitialPopupHandlerBase
{
    private const double Moment = 0.5;

    /// <summary>Raised once, when the player is done with all that was opened; where nothing was, before <see cref="ShowPopupAsync"/> ends.</summary>
    public event Action? Closed;

    /// <summary>Shows nothing, but may keep what it has fetched.</summary>
    public abstract Task<bool> ShouldShow(CancellationToken cancellationToken);

    public abstract Task ShowPopupAsync(CancellationToken token);

    /// <summary>Whether there is something to show, also after the player has had time for himself.</summary>
    public async Task<bool> IsWanted(CancellationToken token) => await ShouldShow(token) && (!await Breather.End(token) || await ShouldShow(token));

    public async Task ShowUntilClosed(CancellationToken token)
    {
        // Behind a loading screen nobody would see it come, and the next scene would take it away.
        // A player who comes from an editor is in the room for a moment before the studio opens.
        // Unsaved work leads into an editor at once, where nobody wants to be disturbed.
        while (!CanBeSeen())
        {
            await App.Loop.Until(CanBeSeen, token);
            await App.Loop.Seconds(Moment, token);
        }

        var isClosed = false;
        Closed += () => isClosed = true;
        await ShowPopupAsync(token);
        if (isClosed)
            return;

        // Whatever closes all screens, a logout for one, is over before the next popup opens.
        await App.Loop.Until(() => isClosed, token);
        Breather.Begin();
    }

    private static bool CanBeSeen() =>
        MainUiTop.Instance is not { IsLevelingUp: true } && App.Scenes.Find<LevelUpPopup>() is null
        && !ChatRoomManager.Instance.IsJoining && !Writing.IsGoingOn && App.Scenes.Find<UgcBrowserView>() is null && !App.Scenes.FindAll<UGCEditor>().Exists(editor => editor.Enabled);

    protected void RaiseClosed()
    {
        var receivers = Closed;
        Closed = null;
        receivers?.Invoke();
    }

    /// <summary>Raises <see cref="Closed"/> when the last of these has gone, also where it could not be loaded.</summary>
    protected Task CloseWith(params IEnumerable<UILoadable?> popups)
    {
        var open = popups.OfType<UILoadable>().ToHashSet();
        if (open.Count == 0)
            RaiseClosed();
        foreach (var popup in open.ToArray())
        {
            popup.Closed += OnGone;
            popup.Failed += OnGone;
        }

        return Task.CompletedTask;

        void OnGone(UILoadable popup)
        {
            if (open.Remove(popup) && open.Count == 0)
                RaiseClosed();
        }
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
            if (fits(e))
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
}
