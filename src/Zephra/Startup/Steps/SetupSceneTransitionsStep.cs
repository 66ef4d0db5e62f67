/*
 * Turns the two callbacks of the scene transitions' initialization into a task: one completes it,
 * the other makes it fail.
 */
namespace Zephra.Startup;

public sealed class SetupSceneTransitionsStep() : BootstrapStepBase(nameof(SetupSceneTransitionsStep))
{
    /// <summary>
    /// Cancellation ends only this wait, not the initialization itself.
    /// </summary>
    protected override Task RunInternal(CancellationToken token) => Initialize().WaitAsync(token);

    internal static Task Initialize()
    {
        var ready = new TaskCompletionSource();
        Managers.SceneManager.Transitions.Initialize(
            () => ready.TrySetResult(),
            () => ready.TrySetException(new InvalidOperationException("Failed to load initialize SceneTransitions")));
        return ready.Task;
    }
}
