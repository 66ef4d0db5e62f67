/*
 * Carries out a block or the end of a friendship in the database, then announces it to both
 * players. The database change happens within the call, while the announcement is handed to
 * OnceStored, so nobody hears of a change that was not stored. Block and Unfriend share Announce,
 * which cuts the link between the two before it sends the news.
 */
using LocalBackend.Creations;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>Blocks players and ends friendships. Both players are told, and neither sees any longer when the other is online.</summary>
internal static class Partings
{
    public static void Block(this Call call, Backend backend, string other)
    {
        var own = call.Player.ProfileId;
        Friendships.Block(call.Db, own, other, backend.Clock.Now);
        call.OnceStored(() => AnnounceBlock(backend.Notifications, own, other));
        // Only the blocker gets this event, and only if Cast shows him something of the blocked
        // player.
        if (Cast.Shows(call.Db, own, other))
            call.Notify(own, PresenceNews.CreationsHidden, new JObject { ["profileId"] = other });
    }

    /// <summary>Ends a friendship. Returns false if there was none.</summary>
    public static bool Unfriend(this Call call, Backend backend, string other)
    {
        var own = call.Player.ProfileId;
        if (!Friendships.Part(call.Db, own, other))
            return false;

        call.OnceStored(() => Announce(backend.Notifications, own, other, PresenceNews.RelationshipDeleted, new JObject { ["profileId"] = own, ["profileIdOfRelation"] = other }));
        return true;
    }

    /// <summary>
    /// Expects the block to be stored already. Separate comes last, after the news has gone out to
    /// both players.
    /// </summary>
    public static void AnnounceBlock(Notifications notifications, string blocker, string blocked)
    {
        Announce(notifications, blocker, blocked, PresenceNews.ProfileBlocked, new JObject { ["profileIdOfBlocked"] = blocked, ["profileIdOfBlocker"] = blocker });
        notifications.Separate(blocker, blocked);
    }

    private static void Announce(Notifications notifications, string one, string other, string eventName, JObject news)
    {
        notifications.Part(one, other);
        notifications.Send(one, eventName, news);
        notifications.Send(other, eventName, news);
    }
}
