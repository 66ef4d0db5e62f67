using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend;

/// <summary>A change that no HTTP call has asked for.</summary>
internal sealed class Change(Transaction db) : IChange
{
    private readonly List<(string ProfileId, string EventName, JObject Payload)> news = [];

    public Transaction Db => db;

    public static void Run(Backend backend, Action<IChange> work)
    {
        var stored = backend.Database.Run(db =>
        {
            var change = new Change(db);
            work(change);
            return change;
        });
        foreach (var (profileId, eventName, payload) in stored.news)
            backend.Notifications.Send(profileId, eventName, payload);
    }

    public void Notify(string profileId, string eventName, JObject payload) => news.Add((profileId, eventName, payload));
}
