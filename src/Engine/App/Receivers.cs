namespace Engine;

/// <summary>Raises events so that a receiver that fails harms neither the others nor the sender.</summary>
public static class Receivers
{
    public static void Tell<T>(T? receivers, Action<T> call)
        where T : Delegate => Tell(receivers, call, static (receiver, call) => call(receiver));

    /// <summary>The same for events of every frame: what the call needs is passed along and not captured.</summary>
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
