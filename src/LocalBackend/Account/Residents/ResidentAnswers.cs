using LocalBackend.Core;
using LocalBackend.Social;

namespace LocalBackend.Account;

/// <summary>
/// Answers requests for friendships and labels to residents after some seconds, as a busy
/// player would. Residents always agree, and have room for the labels of all their friends.
/// </summary>
internal sealed class ResidentAnswers
{
    private const int ShortestSeconds = 5;
    private const int LongestSeconds = 20;

    private static readonly TimeSpan LookAgain = TimeSpan.FromSeconds(0.5);

    private readonly Backend backend;
    private readonly Timer timer;

    public ResidentAnswers(Backend backend)
    {
        this.backend = backend;
        timer = backend.AddWorker("The answers of residents", AnswerDue);
    }

    /// <summary>Begins to check for requests. The checks stop once all requests are answered.</summary>
    public void Begin() => timer.Change(LookAgain, LookAgain);

    private void AnswerDue() => Change.Run(backend, change =>
    {
        var friendships = change.Db.All(
            $"select sender, receiver, friend_requests.created from friend_requests join residents on receiver = profile_id",
            row => (Sender: row.GetString(0), Receiver: row.GetString(1), Time: row.Time(2)));
        foreach (var (sender, receiver, _) in friendships.Where(request => IsDue(request.Sender, request.Receiver, request.Time)))
        {
            Friendships.EndRequest(change.Db, sender, receiver);
            ProfileRelationships.Befriend(change, backend, sender, receiver);
        }

        var labels = Residents.Ids(change.Db).SelectMany(resident => FriendLabels.RequestsTo(change.Db, resident)).ToList();
        foreach (var request in labels.Where(request => IsDue(request.Sender, request.Receiver, request.Created)))
            LabelRoutes.Agree(change, backend, request);

        if (friendships.Count + labels.Count == 0)
            timer.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
    });

    private bool IsDue(string sender, string receiver, DateTimeOffset asked) => asked + Patience(sender, receiver) <= backend.Clock.Now;

    /// <summary>Time until a resident answers. It differs from pair to pair.</summary>
    private static TimeSpan Patience(string sender, string receiver) =>
        TimeSpan.FromSeconds(ShortestSeconds + (sender[0] * 7 + receiver[0]) % (LongestSeconds - ShortestSeconds + 1));
}
