namespace Zephra.Startup;

/// <summary>A part of the start in a form for process queues, which run one after another. It reports its end once.</summary>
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

    /// <summary>Says what the owner of the queue may show; a process that has reported its end by then stays as it is.</summary>
    protected virtual void OnFailure(Exception e) => FailReason = e.Message;
}
