namespace Zephra.Startup;

/// <summary>Runs the steps of the start, all at once. The first failure stops those that have not begun.</summary>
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

    /// <summary>Ends when every step has. A run that was cancelled ends without a failure: look at the status.</summary>
    public Task Run() => Status.CurrentState == BootstrapState.NotStarted
        ? RunSteps(registeredSteps)
        : throw new InvalidOperationException("Can't run a sequence which has previously been started. Perhaps you meant Retry()?");

    /// <summary>Runs again what has failed.</summary>
    public Task Retry() => Status.CurrentState != BootstrapState.NotStarted
        ? RunSteps(registeredSteps.Where(step => step.Status.CurrentState == BootstrapState.Fail))
        : throw new InvalidOperationException("Can't retry a sequence which hasn't previously been started. Perhaps you meant Run()?");

    public void Cancel()
    {
        cancellation?.Cancel();
        cancellation?.Dispose();
        cancellation = null;
        Status = new BootstrapStatus(BootstrapState.Cancelled);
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
        Task[] runs = [];
        try
        {
            foreach (var step in steps)
                step.Reset();
            runs = [.. steps.Select(step => RunStepWithCancellation(step, token))];
            await Task.WhenAll(runs);
            Status = Status with { CurrentState = BootstrapState.Success };
        }
        catch (OperationCanceledException)
        {
            // Whoever has cancelled the run knows of it.
        }
        catch (UserPromptException e)
        {
            Status = new BootstrapStatus(BootstrapState.Fail, e);
            throw;
        }
        catch (Exception e)
        {
            var failures = runs.Where(run => run.IsFaulted).Select(run => run.Exception!.InnerException!).ToArray();
            Status = new BootstrapStatus(BootstrapState.Fail, failures.Length == 0 ? e : new AggregateException(failures));
            foreach (var failure in failures.DefaultIfEmpty(e).Where(failure => failure is not DependencyException))
                Log.Exception(failure);
            throw;
        }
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
