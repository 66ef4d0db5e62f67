/*
 * Sends one and the same message about a creation to its owner and to each friend who passes the
 * checks for visibility and blocking, all within the caller's change.
 */
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

internal static class CreationNews
{
    /// <summary>Tells the owner of a creation, and all friends who may see it, that it is new.</summary>
    public static void Announce(IChange change, Creation creation)
    {
        var news = new JObject
        {
            ["contentId"] = creation.Id,
            ["type"] = creation.Type,
            ["profileId"] = creation.Owner,
            ["senderProfileId"] = creation.Owner,
            ["defaultSnapshotType"] = creation.DefaultSnapshotType,
            ["participantIds"] = new JArray(creation.Participants),
        };
        foreach (var player in Friendships.FriendsOf(change.Db, creation.Owner).Append(creation.Owner))
        {
            // Visibility is judged for each player, so a Private creation can be announced only to
            // its owner.
            if (CreationStore.IsVisible(change.Db, creation, player) && !Friendships.IsBlocked(change.Db, creation.Owner, player))
                change.Notify(player, PresenceNews.PgcCreated, news);
        }
    }
}
