namespace Zephra.Core;

/// <summary>A step that reports its end exactly once, immediately or in a later frame.</summary>
public abstract class ProcessEnqueueable : IProcessEnqueueable
{
    private Action<IProcessEnqueueable>? onProcessDone;
    private Action<IProcessEnqueueable>? onProcessFailed;
    private Action<IProcessEnqueueable>? onProcessUpdated;
    private bool hasBeenCommunicated;

    public virtual ProcessQueue? Queue { protected get; set; }

    /// <summary>The reason of a failure, which the owner of the queue may show.</summary>
    public virtual string? FailReason { get; set; }

    protected bool IsDone { get; private set; }

    public virtual void Execute(
        Action<IProcessEnqueueable> onProcessDone,
        Action<IProcessEnqueueable> onProcessUpdated,
        Action<IProcessEnqueueable> onProcessFailed)
    {
        this.onProcessDone = onProcessDone;
        this.onProcessUpdated = onProcessUpdated;
        this.onProcessFailed = onProcessFailed;
        OnExecute();
    }

    public virtual float GetPercent() => 0f;

    public virtual void Dispose()
    {
        onProcessDone = null;
        onProcessFailed = null;
        OnDispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>The step's name for logs.</summary>
    public abstract string GetDescription();

    /// <summary>Whether the player should see a general error message if the step fails without giving a reason.</summary>
    public virtual bool ShouldShowFallbackMessage() => true;

    protected virtual void OnExecute() =>
        Log.Error("ProcessEnqueueable::OnExecute() - Must be implemented::" + GetType().FullName);

    protected virtual void OnDispose()
    {
    }

    /// <summary>For steps that can be cancelled. The queue itself never calls it.</summary>
    protected virtual void OnCancel()
    {
    }

    protected void Done()
    {
        if (hasBeenCommunicated)
            return;

        IsDone = true;
        hasBeenCommunicated = true;
        onProcessDone?.Invoke(this);
    }

    protected void Failed()
    {
        if (hasBeenCommunicated)
            return;

        hasBeenCommunicated = true;
        onProcessFailed?.Invoke(this);
    }

    /// <summary>Reports that <see cref="GetPercent"/> has increased.</summary>
    protected void Updated() => onProcessUpdated?.Invoke(this);
}
