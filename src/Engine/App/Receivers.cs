namespace Engine;

/// <summary>Raises events. If one receiver throws, the error is logged, and the other receivers and the sender carry on.</summary>
public static class Receivers
{
    public static void Tell<T>(T? receivers, Action<T> call)
        where T : Delegate => Tell(receivers, call, static (receiver, call) => call(receiver));

    /// <summary>The same for events raised in every frame: passing the state along avoids allocating a closure.</summary>
    public static void Tell<T, TState>(T? receivers, TState state, Action<T, TState> call)
        where T : Delegate
    {
        foreach (var receiver in Delegate.EnumerateInvocationList(receivers))
        {
            try
            {
                call(receiver, state);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{receiver.Target ?? receiver.Method.DeclaringType} failed in {receiver.Method.Name}");
            }
        }
    }
}
