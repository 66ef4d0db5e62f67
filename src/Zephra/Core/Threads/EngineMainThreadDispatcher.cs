using System.Collections;
using System.Collections.Concurrent;
using Zephra.UI;

namespace Zephra.Core;

/// <summary>
/// Runs actions from other threads on the main thread until none are left, including those added meanwhile. If one fails, the
/// rest run in the next frame.
/// </summary>
public sealed class EngineMainThreadDispatcher : SceneSingleton<EngineMainThreadDispatcher>
{
    private static readonly StaticState<ConcurrentQueue<Action>> ExecutionQueue = new(() => new ConcurrentQueue<Action>());

    public void Enqueue(Action action) => ExecutionQueue.Value.Enqueue(action);

    /// <summary>Starts a routine on this object.</summary>
    public void Enqueue(IEnumerator routine) => Enqueue(() => StartRoutine(routine));

    protected override void OnFrame()
    {
        while (ExecutionQueue.Value.TryDequeue(out var action))
            action();
    }
}
