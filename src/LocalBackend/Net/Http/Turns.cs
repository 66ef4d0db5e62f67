using System.Diagnostics;

namespace LocalBackend.Net;

/// <summary>
/// Lets nobody keep the state from all others: each sender has one call in it at a time, and if his calls have taken much time there is a
/// pause before the next.
/// </summary>
/// <param name="burst">The seconds that anybody may take in a row, as a start of the game may.</param>
internal sealed class Turns(double burst = 2)
{
    /// <summary>Of each second, how much nobody is held to have taken.</summary>
    private const double Share = 0.1;

    /// <summary>In seconds. On a busy machine all calls take long, and nobody may be kept waiting for that.</summary>
    private const double LongestPause = 0.1;

    private const int MostWaiting = 300;
    private const int MostRemembered = 1_000;

    private readonly Dictionary<string, Sender> senders = [];

    /// <param name="who">The id of a player, or the address of who is not signed in.</param>
    /// <param name="work">Is told whom to tell when the time begins that counts.</param>
    public async Task<T> Run<T>(string who, Func<Action, T> work)
    {
        var sender = Enter(who);
        try
        {
            await sender.Turn.WaitAsync();
            try
            {
                if (sender.SecondsTaken() - burst is > 0 and var tooMuch)
                    await Task.Delay(TimeSpan.FromSeconds(Math.Min(LongestPause, tooMuch / Share)));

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
            if (sender.Calls >= MostWaiting)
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

        /// <summary>Those that wait or run.</summary>
        public int Calls { get; set; }

        /// <summary>What has not been forgiven yet.</summary>
        public double SecondsTaken() => Math.Max(0, taken - Stopwatch.GetElapsedTime(last).TotalSeconds * Share);

        public void Take(double seconds) => (taken, last) = (SecondsTaken() + seconds, Stopwatch.GetTimestamp());
    }
}
