using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend;

/// <summary>A change that does not come from an HTTP request.</summary>
internal sealed class Change(Transaction db) : IChange
{
    private readonly List<(string ProfileId, string EventName, JObject Payload)> news = [];

    public Transaction Db => db;

    public static void Run(Backend backend, Action<IChange> work) => backend.Database.Run(
        db =>
        {
            var change = new Change(db);
            work(change);
            return change;
        },
        stored => stored.Tell(backend));

    /// <summary>Sends the collected news. Whoever ended the transaction calls this once everything is stored.</summary>
    public void Tell(Backend backend) => news.ForEach(one => backend.Notifications.Send(one.ProfileId, one.EventName, one.Payload));

    public void Notify(string profileId, string eventName, JObject payload) => news.Add((profileId, eventName, payload));
}
