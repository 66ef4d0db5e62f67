using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>Tells whoever has asked for a friendship or a label that the answer is yes: at once, or when he comes online again.</summary>
internal static class GrantedWishes
{
    /// <param name="change">With it the friend agrees.</param>
    /// <param name="backend">The backend.</param>
    /// <param name="asker">Who has asked.</param>
    /// <param name="friend">Who has agreed.</param>
    /// <param name="label">What they are now; empty for friends.</param>
    public static void Tell(IChange change, Backend backend, string asker, string friend, string label = "")
    {
        if (backend.Notifications.IsOnline(asker))
            change.Notify(asker, PresenceNews.WishGranted, News(friend, label));
        else
            change.Db.Execute($"insert or ignore into granted_wishes values ({asker}, {friend}, {label})");
    }

    public static void TellMissed(Backend backend, string asker)
    {
        var missed = backend.Database.Run(db =>
        {
            var wishes = db.All($"select friend_id, label from granted_wishes where profile_id = {asker} order by rowid", row => News(row.GetString(0), row.GetString(1)));
            db.Execute($"delete from granted_wishes where profile_id = {asker}");
            return wishes;
        });
        missed.ForEach(news => backend.Notifications.Send(asker, PresenceNews.WishGranted, news));
    }

    private static JObject News(string friend, string label) => new() { ["friendId"] = friend, ["labelResourceIdentifier"] = label };
}
