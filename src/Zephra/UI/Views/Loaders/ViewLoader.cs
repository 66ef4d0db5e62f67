namespace Zephra.UI;

/// <summary>Brings one view to the screen and holds what it needs for as long as it is there.</summary>
public abstract class ViewLoader(Type type, string address) : IDisposable
{
    private Task<IView?>? task;

    public event Action<ViewLoader>? Disposed;

    /// <summary>The type of the view.</summary>
    public Type Type { get; } = type;

    public string Address { get; } = address;

    /// <summary>Whether the view stays when the scene changes.</summary>
    public bool Persistent { get; init; }

    /// <summary>Null until the load has succeeded, and again when the view is gone.</summary>
    public IView? View { get; private set; }

    /// <summary>Loads the view, or waits for the load that runs. Who asks for a view that is there already wants to see it: it comes to the front of the new parent.</summary>
    public async Task<IView?> GetViewAsync(Transform? parent, CancellationToken token)
    {
        if (task is null)
            return await (task = LoadAsync(parent, token));

        while (!task.IsCompleted)
            await Yield(token);

        // Whoever began the load may have given up; that is not the failure of all who wait.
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

    /// <summary>Waits for the next frame. Whoever gives up waiting ends the load for all.</summary>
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
