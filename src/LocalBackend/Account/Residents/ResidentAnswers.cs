using LocalBackend.Core;
using LocalBackend.Social;

namespace LocalBackend.Account;

/// <summary>Lets residents accept a friendship after some seconds, like somebody who was busy.</summary>
internal sealed class ResidentAnswers : IAsyncDisposable
{
    private const int ShortestSeconds = 5;
    private const int LongestSeconds = 20;

    private static readonly TimeSpan LookAgain = TimeSpan.FromSeconds(0.5);

    private readonly Backend backend;
    private readonly Timer timer;

    public ResidentAnswers(Backend backend)
    {
        this.backend = backend;
        timer = new Timer(_ => AnswerDue());
        backend.Workers.Add(this);
    }

    /// <summary>Looks after the requests until all are answered.</summary>
    public void Begin() => timer.Change(LookAgain, LookAgain);

    public ValueTask DisposeAsync() => timer.DisposeAsync();

    private void AnswerDue() => Change.Run(backend, change =>
    {
        var requests = change.Db.All(
            $"select sender, receiver, friend_requests.created from friend_requests join residents on receiver = profile_id",
            row => (Sender: row.GetString(0), Receiver: row.GetString(1), Time: row.Time(2)));
        var due = requests.Where(request => request.Time + Patience(request.Sender, request.Receiver) <= backend.Clock.Now).ToList();
        foreach (var (sender, receiver, _) in due)
        {
            Friendships.EndRequest(change.Db, sender, receiver);
            ProfileRelationships.Befriend(change, backend, sender, receiver);
        }

        if (due.Count == requests.Count)
            timer.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
    });

    /// <summary>Differs from pair to pair.</summary>
    private static TimeSpan Patience(string sender, string receiver) =>
        TimeSpan.FromSeconds(ShortestSeconds + (sender[0] * 7 + receiver[0]) % (LongestSeconds - ShortestSeconds + 1));
}
