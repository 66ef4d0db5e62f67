namespace Vyx2.Rooms;

/// <summary>A handler for an action that takes time. It finishes when <see cref="Perform"/> has ended, even if that failed.</summary>
public abstract class AsyncActionHandler<T> : ActionHandler<T>
    where T : RoomAction
{
    protected virtual string FailureText => GetType().Name;

    protected sealed override void Act() => Run().Detach(FailureText);

    protected abstract Task Perform();

    private async Task Run()
    {
        try
        {
            await Perform();
        }
        finally
        {
            Finish();
        }
    }
}
