namespace Zephra.Core;

/// <summary>Runs steps one after another and stops at the first that fails.</summary>
public sealed class ProcessQueue : IDisposable
{
    private readonly LinkedList<IProcessEnqueueable> processes = [];
    private LinkedListNode<IProcessEnqueueable>? nextProcess;
    private int started;
    private int finished;
    private Action<ProcessQueue>? onSuccess;
    private Action<ProcessQueue>? onFailed;

    public event EventHandler? OnStarted;

    /// <summary>Raised when a step has succeeded or made progress.</summary>
    public event EventHandler? OnStep;

    public event EventHandler? OnCompleted;

    public event EventHandler? OnFailed;

    public bool Failed { get; private set; }

    public void Enqueue(IProcessEnqueueable step)
    {
        var node = processes.AddLast(step);
        nextProcess ??= node;
        step.Queue = this;
    }

    /// <summary>Inserts a step before all others or, if the queue is already running, right after the present step.</summary>
    public void Prepend(IProcessEnqueueable step)
    {
        if (started == 0)
            nextProcess = processes.AddFirst(step);
        else if (nextProcess is not null)
            processes.AddAfter(nextProcess, step);
        else
            nextProcess = processes.AddLast(step);
        step.Queue = this;
    }

    public void Run(Action<ProcessQueue>? onSuccess = null, Action<ProcessQueue>? onFailed = null)
    {
        this.onSuccess = onSuccess;
        this.onFailed = onFailed;
        OnStarted?.Invoke(this, EventArgs.Empty);
        Next();
    }

    /// <summary>The progress of all steps together, from 0 to 1.</summary>
    public float GetPercent()
    {
        if (processes.Count == 0)
            return 0f;

        return nextProcess is null ? 1f : (finished + nextProcess.Value.GetPercent()) / processes.Count;
    }

    public bool IsCompleted() => nextProcess is null;

    /// <summary>The step that is running, has failed or comes next; null after the last one.</summary>
    public IProcessEnqueueable? GetCurrent() => nextProcess?.Value;

    public void Dispose()
    {
        nextProcess = null;
        foreach (var process in processes)
            process.Dispose();
        processes.Clear();
        onSuccess = null;
        onFailed = null;
        OnStarted = null;
        OnStep = null;
        OnCompleted = null;
    }

    private void Next()
    {
        if (nextProcess is null)
        {
            OnCompleted?.Invoke(this, EventArgs.Empty);
            onSuccess?.Invoke(this);
            return;
        }

        started++;
        nextProcess.Value.Execute(StepDone, StepUpdated, StepFailed);
    }

    private void StepDone(IProcessEnqueueable step)
    {
        OnStep?.Invoke(this, EventArgs.Empty);
        finished++;
        nextProcess = nextProcess?.Next;
        Next();
    }

    private void StepUpdated(IProcessEnqueueable step) => OnStep?.Invoke(this, EventArgs.Empty);

    private void StepFailed(IProcessEnqueueable step)
    {
        Failed = true;
        onFailed?.Invoke(this);
        OnFailed?.Invoke(this, EventArgs.Empty);
    }
}
