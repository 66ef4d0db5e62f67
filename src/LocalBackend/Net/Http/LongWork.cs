namespace LocalBackend.Net;

/// <summary>Thrown to leave the transaction of a request before work that takes long, so that other players need not wait for it.</summary>
/// <param name="isCostly">Whether the work keeps a processor busy for long, as hashing a password does.</param>
internal sealed class LongWork(string name, Func<object?> work, bool isCostly) : Exception
{
    public async Task Run(Dictionary<string, object?> results, CostlyWork queue) => results[name] = isCostly ? await queue.Run(work) : work();
}
