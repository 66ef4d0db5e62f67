namespace LocalBackend.Net;

/// <summary>Leaves the transaction of a call, so that other players need not wait until the work is done.</summary>
internal sealed class LongWork(string name, Func<object?> work) : Exception
{
    public void Run(Dictionary<string, object?> results) => results[name] = work();
}
