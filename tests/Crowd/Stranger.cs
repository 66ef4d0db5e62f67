using LocalBackend;
using LocalBackend.Tests;

namespace Crowd;

/// <summary>Somebody without an account who sends as many requests at once as his machine can, most of them passwords that he guesses.</summary>
public sealed class Stranger(string backend, IReadOnlyList<string> loginNames, string address = Resident.SharedAddress)
{
    private const int AtOnce = 200;

    private int answers;

    public int Answers => answers;

    public Task Ask(CancellationToken end) => Task.WhenAll(Enumerable.Range(0, AtOnce).Select(number => Repeat(number, end)));

    private async Task Repeat(int number, CancellationToken end)
    {
        using var client = await PlayerClient.Connect(backend, new BackendSettings());
        client.ComesFrom(address);
        while (!end.IsCancellationRequested)
        {
            await (number % 2 == 0
                ? client.PasswordGrant(loginNames[Random.Shared.Next(loginNames.Count)], "a guess")
                : client.Get("profileidentity", $"/v1/profiles/names/availability?name=Anna{Random.Shared.Next(1_000)}&culture=en-GB"));
            Interlocked.Increment(ref answers);
        }
    }
}
