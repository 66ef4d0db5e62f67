/*
 * Carries a step through its states: RunStep waits for the dependencies, calls the subclass's
 * RunInternal and then completes a task that GetAwaiter offers to other steps. Status can be read
 * at any time, while the completion wakes those who wait. A step runs once, and needs Reset before
 * it can run again.
 */
using System.Runtime.CompilerServices;

namespace Zephra.Startup;

public abstract class BootstrapStepBase(string name) : IBootstrapStep
{
    /// <summary>
    /// Compares by reference, so adding the same step object twice has no effect, whatever equality
    /// a step defines.
    /// </summary>
    private readonly HashSet<IBootstrapStep> dependencies = new(ReferenceEqualityComparer.Instance);
    /// <summary>
    /// Reset replaces this, so whoever began to await earlier still holds the previous run's task.
    /// </summary>
    private TaskCompletionSource<BootstrapStatus> completion = new();

    public string Name { get; } = name;

    public IReadOnlyCollection<IBootstrapStep> Dependencies => dependencies;

    public BootstrapStatus Status { get; private set; }

    public TaskAwaiter<BootstrapStatus> GetAwaiter() => completion.Task.GetAwaiter();

    public void AddDependency(IBootstrapStep step) => dependencies.Add(step);

    public async Task RunStep(CancellationToken token)
    {
        if (Status.CurrentState != BootstrapState.NotStarted)
            throw new InvalidOperationException($"Attempted to run BootstrapStep ({Name}) while in an invalid state");

        try
        {
            Status = new BootstrapStatus(BootstrapState.Waiting);
            await ResolveDependencies();
            // A cancellation may have come during the wait; this keeps the step's own work from
            // beginning after it.
            token.ThrowIfCancellationRequested();
            Status = new BootstrapStatus(BootstrapState.Running);
            await RunInternal(token);
        }
        catch (OperationCanceledException)
        {
            // A cancelled dependency leads here too, since ResolveDependencies lets its
            // OperationCanceledException through. Those who await this step are then cancelled in
            // turn.
            completion.SetCanceled(CancellationToken.None);
            throw;
        }
        catch (Exception e)
        {
            Fail(e);
            throw;
        }

        // Status is set before the result, because waiting code may continue inside SetResult and
        // read it.
        Status = new BootstrapStatus(BootstrapState.Success);
        completion.SetResult(Status);
    }

    public virtual void Reset()
    {
        // Critical failures are final: the status is left as it is and the caller gets an
        // exception.
        if (Status.Exception is CriticalException)
            throw new InvalidOperationException($"Attempted to reset a BootstrapStep ({Name}) that has critically failed");

        Status = default;
        completion = new TaskCompletionSource<BootstrapStatus>();
    }

    /// <summary>Does the step's own work. It is called on the main thread as soon as the last dependency has ended.</summary>
    protected abstract Task RunInternal(CancellationToken token);

    private async Task ResolveDependencies()
    {
        // Waiting one by one costs no extra time, as the dependencies run on their own: waits of 2
        // and 5 seconds end after 5.
        foreach (var dependency in dependencies)
        {
            try
            {
                await dependency;
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                // The wrapper tells a step that lacked a dependency from one that failed itself,
                // so Bootstrapper logs only the real cause.
                throw new DependencyException(dependency);
            }
        }
    }

    private void Fail(Exception e)
    {
        // Set before the waiters wake, since DependencyException reads the cause from this status.
        Status = new BootstrapStatus(BootstrapState.Fail, e);
        completion.SetException(e);

        // Marks the exception as observed. If nobody waits for the step, it would otherwise be reported a second time.
        _ = completion.Task.Exception;
    }
}
