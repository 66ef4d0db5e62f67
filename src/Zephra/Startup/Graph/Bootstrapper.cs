using System.Diagnostics.CodeAnalysis;
using System.Runtime.ExceptionServices;

namespace Zephra.Startup;

/// <summary>Runs the steps of the start in parallel. After the first failure no other step begins.</summary>
public sealed class Bootstrapper : Component
{
    private readonly List<IBootstrapStep> registeredSteps = [];
    private CancellationTokenSource? cancellation;

    public BootstrapStatus Status { get; private set; }

    public IReadOnlyList<IBootstrapStep> RegisteredSteps => registeredSteps;

    public void RegisterSteps(IEnumerable<IBootstrapStep> steps)
    {
        var registered = steps.ToArray();
        registeredSteps.Clear();
        registeredSteps.AddRange(registered);
    }

    /// <summary>Ends when all steps have ended. A cancelled run does not throw: check <see cref="Status"/>.</summary>
    public Task Run() => Status.CurrentState == BootstrapState.NotStarted
        ? RunSteps(registeredSteps)
        : throw new InvalidOperationException("Can't run a sequence which has previously been started. Perhaps you meant Retry()?");

    /// <summary>Runs the failed steps again.</summary>
    public Task Retry() => Status.CurrentState != BootstrapState.NotStarted
        ? RunSteps(registeredSteps.Where(step => step.Status.CurrentState == BootstrapState.Fail))
        : throw new InvalidOperationException("Can't retry a sequence which hasn't previously been started. Perhaps you meant Run()?");

    public void Cancel()
    {
        // The status comes first, because all steps and the whole run may end before cancellation.Cancel() returns.
        Status = new BootstrapStatus(BootstrapState.Cancelled);
        cancellation?.Cancel();
        cancellation?.Dispose();
        cancellation = null;
    }

    protected override void OnRemoved()
    {
        if (Status.CurrentState == BootstrapState.Running)
            Cancel();
    }

    private async Task RunSteps(IEnumerable<IBootstrapStep> chosen)
    {
        var steps = chosen.ToArray();
        if (steps.Length == 0)
            return;

        cancellation?.Dispose();
        cancellation = new CancellationTokenSource();
        var token = cancellation.Token;
        Status = Status with { CurrentState = BootstrapState.Running };
        try
        {
            foreach (var step in steps)
                step.Reset();
        }
        catch (Exception e)
        {
            Fail([e], e);
        }

        var runs = steps.Select(step => RunStepWithCancellation(step, token)).ToArray();
        await Task.WhenAll(runs).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        var failures = runs.Where(run => run.IsFaulted).Select(run => run.Exception!.InnerException!).ToArray();
        if (failures.Length > 0)
            Fail(failures, failures[0] is UserPromptException ? failures[0] : new AggregateException(failures));
        if (runs.All(run => run.IsCompletedSuccessfully))
            Status = Status with { CurrentState = BootstrapState.Success };
    }

    /// <summary>Logs the failures, except those of steps that only lacked a dependency, and throws the first in the order of the steps.</summary>
    [DoesNotReturn]
    private void Fail(Exception[] failures, Exception summary)
    {
        Status = new BootstrapStatus(BootstrapState.Fail, summary);
        if (failures[0] is not UserPromptException)
        {
            foreach (var failure in failures.Where(failure => failure is not DependencyException))
                Log.Exception(failure);
        }

        ExceptionDispatchInfo.Throw(failures[0]);
    }

    private async Task RunStepWithCancellation(IBootstrapStep step, CancellationToken token)
    {
        try
        {
            await step.RunStep(token);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Cancel();
            throw;
        }
    }
}
