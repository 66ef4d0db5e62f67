namespace Zephra.UI;

/// <summary>Loads one view, and keeps its assets in memory as long as the view exists.</summary>
public abstract class ViewLoader(Type type, string address) : IDisposable
{
    private Task<IView?>? task;

    public event Action<ViewLoader>? Disposed;

    /// <summary>The type of the view.</summary>
    public Type Type { get; } = type;

    public string Address { get; } = address;

    /// <summary>Whether the view stays when the scene changes.</summary>
    public bool Persistent { get; init; }

    /// <summary>The loaded view; null before it has loaded and after it is closed.</summary>
    public IView? View { get; private set; }

    /// <summary>Loads the view or waits until it is loaded. If it exists already, moves it to the given parent, in front of its siblings.</summary>
    public async Task<IView?> GetViewAsync(Transform? parent, CancellationToken token)
    {
        if (task is null)
            return await (task = LoadAsync(parent, token));

        while (!task.IsCompleted)
            await Yield(token);

        // The first caller may have cancelled the loading; the others then get null, not an exception.
        var view = task.IsCompletedSuccessfully ? task.Result.OrNull() : null;
        if (parent is not null && !parent.IsAlive())
            return null;

        view?.SetParent(parent);
        (view as Component)?.BringToFront();
        return view;
    }

    public virtual void Dispose()
    {
        var view = View;
        View = null;
        if (view is not null)
        {
            view.Destroyed -= OnViewDestroyed;
            view.Close();
        }

        var receivers = Disposed;
        Disposed = null;
        Receivers.Tell(receivers, receiver => receiver(this));
        GC.SuppressFinalize(this);
    }

    protected abstract Task<IView?> LoadAsync(Transform? parent, CancellationToken token);

    /// <summary>Waits for the next frame. If any caller cancels, the loading ends for all of them.</summary>
    protected async Task Yield(CancellationToken token)
    {
        try
        {
            await App.Loop.NextFrame(token);
        }
        catch (OperationCanceledException)
        {
            Dispose();
            throw;
        }
    }

    protected void FinishLoad(IView view)
    {
        View = view;
        view.Destroyed += OnViewDestroyed;
    }

    private void OnViewDestroyed(IView view)
    {
        View = null;
        Dispose();
    }
}
