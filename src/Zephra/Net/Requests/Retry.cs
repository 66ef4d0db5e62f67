namespace Zephra.Net;

public static class Retry
{
    /// <summary>Waits before the next attempt, longer after each failure.</summary>
    public static Task Pause(int failures, CancellationToken ct) => App.Loop.RealSeconds(SocketClient.DelayAfter(failures), ct);

    /// <summary>Repeats a request or another attempt, with growing pauses, until it gives a result.</summary>
    public static async Task<T> UntilAnswered<T>(Func<Task<T?>> attempt, CancellationToken ct)
    {
        for (var failures = 0; ; failures++)
        {
            if (await attempt() is { } result && !EqualityComparer<T>.Default.Equals(result, default))
                return result;

            await Pause(failures, ct);
        }
    }

    /// <summary>Repeats a request, with growing pauses, until the service answers. A refusal gives the same as with TrySend.</summary>
    public static async Task<T?> UntilAnswered<T>(ServiceBaseRequest<T> request, CancellationToken ct)
    {
        T? result = default;
        await UntilAnswered(async () =>
        {
            result = await request.TrySend(ct);
            return request.IsAnswered;
        }, ct);
        return result;
    }
}
