namespace Vyx2.Rooms;

/// <summary>A handler whose action takes time. It finishes when <see cref="Perform"/> ends, also by a failure.</summary>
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
