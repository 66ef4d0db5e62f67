using LocalBackend;

namespace Monkey;

/// <summary>What goes wrong on the line, now and then.</summary>
internal sealed class Mischief(BackendControl backend, Random chance)
{
    /// <summary>As many as a request makes attempts, so that its caller hears of it.</summary>
    private const int Outage = 4;

    /// <returns>What was done, mostly nothing.</returns>
    public string? Strike(string profileId)
    {
        int draw;
        lock (chance)
            draw = chance.Next(600);

        return draw switch
        {
            < 5 => Do("a call fails", () => backend.FailOnce()),
            < 8 => Do("calls fail", () => backend.FailOnce(), Outage),
            < 16 => Do("an answer is lost", () => backend.LoseAnswerOnce()),
            < 18 => Do("his tokens end", () => backend.ExpireTokens(profileId)),
            < 20 => Do("his sockets drop", () => backend.DropSockets(profileId)),
            _ => null,
        };
    }

    private static string Do(string words, Action blow, int times = 1)
    {
        for (var time = 0; time < times; time++)
            blow();
        return $"({words})";
    }
}
