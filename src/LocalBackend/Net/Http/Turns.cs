using System.Diagnostics;

namespace LocalBackend.Net;

/// <summary>
/// Prevents a single sender from blocking the database. Each sender has only one request in it at a time, and has to pause before further ones after
/// using much time.
/// </summary>
/// <param name="burst">Seconds that a sender may use without pauses. The start of a game needs some.</param>
/// <param name="longestPause">Seconds of the longest pause. It is short because all requests take long on a busy machine, which is not the sender's fault.</param>
/// <param name="mostWaiting">Number of requests of a sender that may wait at once. Further ones are refused.</param>
internal sealed class Turns(double burst = 2, double longestPause = 0.1, int mostWaiting = 300)
{
    /// <summary>Part of each passing second by which the counted time of a sender shrinks.</summary>
    private const double Share = 0.1;

    private const int MostRemembered = 1_000;

    private readonly Dictionary<string, Sender> senders = [];

    /// <param name="who">The id of a player, or the network address if nobody is signed in.</param>
    /// <param name="work">The work. It calls the function that it gets when the time begins that counts for the sender.</param>
    public async Task<T> Run<T>(string who, Func<Action, T> work)
    {
        var sender = Enter(who);
        try
        {
            await sender.Turn.WaitAsync();
            try
            {
                if (sender.SecondsTaken() - burst is > 0 and var tooMuch)
                    await Task.Delay(TimeSpan.FromSeconds(Math.Min(longestPause, tooMuch / Share)));

                long? start = null;
                try
                {
                    return work(() => start = Stopwatch.GetTimestamp());
                }
                finally
                {
                    sender.Take(start is { } begun ? Stopwatch.GetElapsedTime(begun).TotalSeconds : 0);
                }
            }
            finally
            {
                sender.Turn.Release();
            }
        }
        finally
        {
            lock (senders)
                sender.Calls--;
        }
    }

    private Sender Enter(string who)
    {
        lock (senders)
        {
            if (senders.Count >= MostRemembered)
                ForgetIdle();
            if (!senders.TryGetValue(who, out var sender))
                senders[who] = sender = new Sender();
            if (sender.Calls >= mostWaiting)
                throw new Refusal(429, "tooManyAtOnce");

            sender.Calls++;
            return sender;
        }
    }

    private void ForgetIdle()
    {
        foreach (var (who, _) in senders.Where(one => one.Value.Calls == 0 && one.Value.SecondsTaken() == 0).ToList())
            senders.Remove(who);
    }

    private sealed class Sender
    {
        private double taken;
        private long last = Stopwatch.GetTimestamp();

        public SemaphoreSlim Turn { get; } = new(1);

        /// <summary>Number of the sender's requests that are waiting or running.</summary>
        public int Calls { get; set; }

        /// <summary>The time that still counts for the sender.</summary>
        public double SecondsTaken() => Math.Max(0, taken - Stopwatch.GetElapsedTime(last).TotalSeconds * Share);

        public void Take(double seconds) => (taken, last) = (SecondsTaken() + seconds, Stopwatch.GetTimestamp());
    }
}
