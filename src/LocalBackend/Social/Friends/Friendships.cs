using LocalBackend.Core;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>Stores friendships, friend requests and blocks.</summary>
internal static class Friendships
{
    public static List<string> FriendsOf(Transaction db, string profileId) =>
        Ids(db, $"select friend_id from friendships where profile_id = {profileId} order by created, friend_id");

    public static List<string> RequestsTo(Transaction db, string profileId) =>
        Ids(db, $"select sender from friend_requests where receiver = {profileId} and not exists (select 1 from closed_profiles where id = sender) order by created, sender");

    public static List<string> RequestsFrom(Transaction db, string profileId) =>
        Ids(db, $"select receiver from friend_requests where sender = {profileId} and not exists (select 1 from closed_profiles where id = receiver) order by created, receiver");

    public static List<string> BlockedBy(Transaction db, string profileId) =>
        Ids(db, $"select blocked from blocks where blocker = {profileId} order by created, blocked");

    public static List<string> BlockersOf(Transaction db, string profileId) =>
        Ids(db, $"select blocker from blocks where blocked = {profileId} order by created, blocker");

    public static bool AreFriends(Transaction db, string one, string other) =>
        db.Number($"select count(*) from friendships where profile_id = {one} and friend_id = {other}") > 0;

    /// <summary>Whether one of the players has blocked the other. Then neither may reach the other.</summary>
    public static bool IsBlocked(Transaction db, string one, string other) => db.Number($"""
        select count(*) from blocks where (blocker = {one} and blocked = {other}) or (blocker = {other} and blocked = {one})
        """) > 0;

    /// <summary>All players whom this player has blocked, or who have blocked this player.</summary>
    public static HashSet<string> ShunnedBy(Transaction db, string profileId) => [.. BlockedBy(db, profileId), .. BlockersOf(db, profileId)];

    public static bool Ask(Transaction db, string sender, string receiver, DateTimeOffset now) =>
        db.Execute($"insert or ignore into friend_requests values ({sender}, {receiver}, {now})") > 0;

    /// <summary>Deletes a friend request. Returns false if there was none.</summary>
    public static bool EndRequest(Transaction db, string sender, string receiver) =>
        db.Execute($"delete from friend_requests where sender = {sender} and receiver = {receiver}") > 0;

    public static void Befriend(Transaction db, string one, string other, DateTimeOffset now) =>
        db.Execute($"insert or ignore into friendships values ({one}, {other}, {now}), ({other}, {one}, {now})");

    public static bool Part(Transaction db, string one, string other) => db.Execute($"""
        delete from friendships where (profile_id = {one} and friend_id = {other}) or (profile_id = {other} and friend_id = {one})
        """) > 0;

    /// <summary>
    /// Blocks a player, and ends a friendship and open requests. Services call <see cref="Partings"/> instead, which also tells both players.
    /// </summary>
    public static void Block(Transaction db, string blocker, string blocked, DateTimeOffset now)
    {
        db.Execute($"insert or ignore into blocks values ({blocker}, {blocked}, {now})");
        Part(db, blocker, blocked);
        EndRequest(db, blocker, blocked);
        EndRequest(db, blocked, blocker);
    }

    public static bool Unblock(Transaction db, string blocker, string blocked) =>
        db.Execute($"delete from blocks where blocker = {blocker} and blocked = {blocked}") > 0;

    /// <summary>A player's friends, and everybody with an open friend request from or to the player.</summary>
    public static List<string> AcquaintancesOf(Transaction db, string profileId) =>
        [.. FriendsOf(db, profileId), .. RequestsTo(db, profileId), .. RequestsFrom(db, profileId)];

    /// <summary>Tells the friends of a player that he looks different.</summary>
    public static void ShowNewLook(this Call call, string avatarId)
    {
        foreach (var friend in FriendsOf(call.Db, call.Player.ProfileId))
            call.Notify(friend, PresenceNews.AvatarUpdated, new JObject { ["profileId"] = call.Player.ProfileId, ["contentId"] = avatarId });
    }

    private static List<string> Ids(Transaction db, FormattableString sql) => db.All(sql, row => row.GetString(0));
}
