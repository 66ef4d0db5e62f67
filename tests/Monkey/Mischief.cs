using Plays;

namespace Monkey;

/// <summary>What goes wrong on the line, now and then.</summary>
internal sealed class Mischief(Town town, Random chance)
{
    /// <summary>As many as a request makes attempts, so that its caller hears of it.</summary>
    private const int Outage = 4;

    /// <summary>When somebody restarts for certain: the backend, or whoever looks at the clock first.</summary>
    public DateTimeOffset Restart { get; set; } = DateTimeOffset.MaxValue;

    public void Strike(Ape ape)
    {
        lock (chance)
        {
            if (town.Backend.Now >= Restart)
            {
                Restart = DateTimeOffset.MaxValue;
                if (chance.Next(2) == 0)
                    ape.Remember("restarts at midnight").Restarts();
                else
                    Do("the backend restarts at midnight", town.RestartBackend);
                return;
            }

            var (backend, profileId) = (town.Backend, ape.ProfileId);
            switch (chance.Next(600))
            {
                case < 5:
                    Do("a call fails", () => backend.FailOnce());
                    break;
                case < 8:
                    Do("calls fail", () => backend.FailOnce(), Outage);
                    break;
                case < 16:
                    Do("an answer is lost", () => backend.LoseAnswerOnce());
                    break;
                case < 18:
                    Do("his tokens end", () => backend.ExpireTokens(profileId));
                    break;
                case < 20:
                    Do("his sockets drop", () => backend.DropSockets(profileId));
                    break;
            }
        }

        void Do(string words, Action blow, int times = 1)
        {
            for (var time = 0; time < times; time++)
                blow();
            ape.Remember($"({words})");
        }
    }
}
