namespace Zephra.Startup;

/// <summary>A part of the start for process queues, which run one process after another. It reports its end only once.</summary>
public abstract class SetupProcess(string description) : ProcessEnqueueable
{
    public sealed override string GetDescription() => description;

    protected sealed override async void OnExecute()
    {
        try
        {
            await Run();
            Done();
        }
        catch (Exception e)
        {
            OnFailure(e);
            Failed();
        }
    }

    protected abstract Task Run();

    /// <summary>Sets the reason that the owner of the queue may show. A process that has already reported its end stays as it is.</summary>
    protected virtual void OnFailure(Exception e) => FailReason = e.Message;
}
