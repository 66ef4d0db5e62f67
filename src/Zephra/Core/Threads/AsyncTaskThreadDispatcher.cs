/*
 * Takes actions from any thread into a list that a lock guards, and runs them in the order of
 * their arrival when OnFrame calls InvokePending. The first component becomes Instance, and one
 * created while it exists destroys its own object.
 */
namespace Zephra.Core;

/// <summary>Runs actions from other threads on the main thread, in the next frame. If one fails, the others still run.</summary>
public sealed class AsyncTaskThreadDispatcher : Component
{
    private static readonly StaticState<AsyncTaskThreadDispatcher?> Current = new(() => null);

    private readonly Lock gate = new();
    private List<Action> pending = [];

    public static AsyncTaskThreadDispatcher? Instance => Current.Value.OrNull();

    public void Invoke(Action fn)
    {
        lock (gate)
            pending.Add(fn);
    }

    public void InvokePending()
    {
        List<Action> due;
        // The list is swapped under the lock but run outside it, so an action may call Invoke;
        // what it adds waits for the next call.
        lock (gate)
        {
            if (pending.Count == 0)
                return;

            (due, pending) = (pending, []);
        }

        foreach (var action in due)
        {
            try
            {
                action();
            }
            catch (Exception e)
            {
                Report.Exception(e);
            }
        }
    }

    protected override void OnCreated()
    {
        if (Instance is null)
            Current.Value = this;
        else
            SceneObject.Destroy();
    }

    protected override void OnFrame() => InvokePending();
}
