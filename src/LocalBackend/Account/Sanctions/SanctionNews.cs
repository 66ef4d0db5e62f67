using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>
/// Tells players who are online of a new sanction and of one that was lifted, and closes the connections of those who are locked. The owner of a
/// backend gives his orders by a command, which runs in another program and so cannot do that itself.
/// </summary>
internal sealed class SanctionNews
{
    private static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(1);

    private readonly Backend backend;
    private readonly Timer timer;

    public SanctionNews(Backend backend)
    {
        this.backend = backend;
        timer = backend.AddWorker("The news of sanctions", Tell);
    }

    public void Begin() => timer.Change(BetweenLooks, BetweenLooks);

    public void Tell()
    {
        backend.Database.MakeWay();
        var now = backend.Clock.Now;
        Change.Run(backend, change =>
        {
            foreach (var (profileId, type, minutes) in Sanctions.TakeUntold(change.Db, now))
                change.Notify(profileId, PresenceNews.ProfileSanctioned, new JObject { ["sanctionType"] = type, ["sanctionDurationMinutes"] = minutes });
        });
        backend.Database.Run(Sanctions.Locked).ForEach(backend.Notifications.Expel);
    }
}
