/*
 * Compares the time of 1000 small requests through the game's own request classes with the same
 * number sent by a plain HttpClient, against one local backend. Run times both ways in turns
 * within each round, takes the median of each and judges their ratio, so the speed of the machine
 * largely cancels out.
 */
using Engine;
using LocalBackend;
using Zephra.Net;

namespace Benchmarks;

/// <summary>Many small requests, beside the same ones made with a bare client five at a time.</summary>
internal static class RequestBenchmark
{
    /// <summary>
    /// The greatest ratio of own time to bare time that still counts as reached: 130 ms beside 100
    /// ms would just do.
    /// </summary>
    private const double Wanted = 1.3;
    private const int Requests = 1000;
    private const int AtATime = 5;
    private const int Rounds = 9;

    public static void Run()
    {
        var backend = Task.Run(() => LocalBackendServer.StartAsync()).GetAwaiter().GetResult();
        using var runtime = new Runtime();
        using var client = new HttpClient();
        var address = backend.Address + "/client/maintenance.json";

        var (bare, own) = (new double[Rounds], new double[Rounds]);
        // Rounds -2 and -1 warm up both ways and are not stored. Nine rounds are kept, and the
        // median is the fifth smallest, at index 4.
        for (var round = -2; round < Rounds; round++)
        {
            // The bare requests run on the thread pool, while the own ones are driven from this
            // thread, which steps the runtime's loop.
            var bareTime = Stopwatches.Time(() => Task.Run(() => SendBare(client, address)).GetAwaiter().GetResult());
            var ownTime = Stopwatches.Time(() => SendOwn(runtime, address));
            if (round >= 0)
                (bare[round], own[round]) = (bareTime, ownTime);
        }

        Task.Run(async () => await backend.DisposeAsync()).GetAwaiter().GetResult();
        var (bareMedian, ownMedian) = (bare.Order().ElementAt(Rounds / 2), own.Order().ElementAt(Rounds / 2));
        var ratio = ownMedian / bareMedian;
        Console.WriteLine(
            $"requests: {ownMedian:0} ms beside {bareMedian:0} ms for {Requests}, ratio {ratio:0.00} {Target.AtMost(Wanted, ratio)}");
    }

    private static async Task SendBare(HttpClient client, string address)
    {
        // A counter shared by the five senders. The first decrement gives 999 and the thousandth
        // gives 0, so exactly 1000 requests go out; after that each sender gets a negative number
        // and stops.
        var left = Requests;
        await Task.WhenAll(Enumerable.Range(0, AtATime).Select(async _ =>
        {
            while (Interlocked.Decrement(ref left) >= 0)
                await client.GetStringAsync(address);
        }));
    }

    /// <summary>Frames run whenever an answer has arrived, as they do in the game.</summary>
    private static void SendOwn(Runtime runtime, string address)
    {
        // All requests are started at once here; this method sets no limit on how many run at a
        // time.
        var answers = Task.WhenAll(Enumerable.Range(0, Requests).Select(_ => new Small(address).TrySend(CancellationToken.None)));
        while (!answers.IsCompleted)
        {
            // Sleeps until there is work, but no longer than 10 ms, so that the end of the last
            // answer is noticed even if nothing wakes the loop.
            runtime.Loop.WaitForWork(TimeSpan.FromMilliseconds(10));
            runtime.Loop.Step(0.0, draw: false);
        }

        // Reading the result also throws if a request itself threw. An empty or missing text
        // counts as a failure, so a fast but fruitless run cannot pass for a good one.
        if (answers.Result.Any(text => text is not { Length: > 0 }))
            throw new InvalidOperationException("A request failed.");
    }

    private sealed class Small : ServiceBaseRequest<string>
    {
        public Small(string address)
            : base(address, needsAuthorization: false) => Request.Url = address;

        protected override string? GetSuccessValue(HttpResponseData response) => ((HttpResponseDataText)response).Text;
    }
}
