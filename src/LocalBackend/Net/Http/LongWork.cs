namespace LocalBackend.Net;

/// <summary>Thrown to leave the transaction of a request before work that takes long, so that other players need not wait for it.</summary>
/// <param name="name">Name under which the result is kept.</param>
/// <param name="work">The work.</param>
/// <param name="costlyFor">Who waits for a turn, if the work keeps a processor busy for long, as hashing a password does; otherwise null.</param>
internal sealed class LongWork(string name, Func<object?> work, string? costlyFor) : Exception
{
    public async Task Run(Dictionary<string, object?> results, CostlyWork queue) =>
        results[name] = costlyFor is not null ? await queue.Run(costlyFor, work) : work();
}
