using LocalBackend.Core;

namespace LocalBackend.Net;

/// <summary>Runs work that may keep a processor busy for long: only a little at a time, on threads that serve no players, and in the order of <see cref="Turns"/>.</summary>
/// <param name="mostWaiting">Number of works that may wait from one network address. Further ones are refused.</param>
internal sealed class CostlyWork(int mostWaiting = int.MaxValue)
{
    private readonly Turns turns = new(Math.Clamp(Environment.ProcessorCount / 4, 1, 2));
    private readonly LimitPerPlayer waiting = new(mostWaiting);

    /// <inheritdoc cref="Turns.Take"/>
    public async Task<T> Run<T>(string address, string name, Func<T> work)
    {
        using var one = waiting.TryBegin(address) ?? throw new Refusal(429, "tooManyAtOnce");
        using var turn = await turns.Take(address, name);
        return await Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }
}
