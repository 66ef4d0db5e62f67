namespace LocalBackend.Net;

/// <summary>Leaves the transaction of a call, so that other players need not wait until the work is done.</summary>
/// <param name="isCostly">Whether it keeps a processor busy for long, as the hash of a password does.</param>
internal sealed class LongWork(string name, Func<object?> work, bool isCostly) : Exception
{
    public async Task Run(Dictionary<string, object?> results, CostlyWork queue) => results[name] = isCostly ? await queue.Run(work) : work();
}
