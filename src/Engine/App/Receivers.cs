namespace Engine;

/// <summary>Raises events so that a receiver that fails harms neither the others nor the sender.</summary>
public static class Receivers
{
    public static void Tell<T>(T? receivers, Action<T> call)
        where T : Delegate
    {
        foreach (var receiver in Delegate.EnumerateInvocationList(receivers))
        {
            try
            {
                call(receiver);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{receiver.Target ?? receiver.Method.DeclaringType} failed in {receiver.Method.Name}");
            }
        }
    }
}
