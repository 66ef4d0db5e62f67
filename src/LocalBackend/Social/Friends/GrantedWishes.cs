using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>
/// Tells a player that a request for a friendship or label was accepted. If the player is offline, this happens after the next sign-in.
/// </summary>
internal static class GrantedWishes
{
    private const string FriendKey = "friendId";
    private const string LabelKey = "labelResourceIdentifier";

    /// <param name="change">The transaction in which the friend agrees.</param>
    /// <param name="asker">The player who has asked.</param>
    /// <param name="friend">The player who has agreed.</param>
    /// <param name="label">The new label; empty for a friendship.</param>
    public static void Tell(IChange change, string asker, string friend, string label = "")
    {
        change.Db.Execute($"insert or ignore into granted_wishes values ({asker}, {friend}, {label})");
        change.Notify(asker, PresenceNews.WishGranted, News(friend, label));
    }

    public static void TellMissed(Backend backend, string asker)
    {
        var missed = backend.Database.Run(
            db => db.All($"select friend_id, label from granted_wishes where profile_id = {asker} order by rowid", row => News(row.GetString(0), row.GetString(1))));
        missed.ForEach(news => backend.Notifications.Send(asker, PresenceNews.WishGranted, news));
    }

    /// <param name="news">What the player has read.</param>
    public static void Forget(Backend backend, string asker, JObject news)
    {
        var (friend, label) = (news[FriendKey].AsText(), news[LabelKey].AsText());
        backend.Database.Run(db => db.Execute($"delete from granted_wishes where profile_id = {asker} and friend_id = {friend} and label = {label}"));
    }

    private static JObject News(string friend, string label) => new() { [FriendKey] = friend, [LabelKey] = label };
}
