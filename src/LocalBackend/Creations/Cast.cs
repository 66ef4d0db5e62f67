using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Social;

namespace LocalBackend.Creations;

/// <summary>
/// Keeps track of the other players that a work shows. The owner may add friends and the town's residents. A friend who is already in a work may stay
/// after the friendship has ended. After one of them has blocked the other, only the owner sees the work.
/// </summary>
internal static class Cast
{
    /// <summary>Whether another player is in a work that the owner shows to others.</summary>
    public static bool Shows(Transaction db, string owner, string other) => db.Number($"""
        select count(*) from appearances join creations on creations.id = creation_id
        where owner = {owner} and profile_id = {other} and privacy_status <> {CreationStore.Private} and type <> {CreationStore.Avatar}
        """) > 0;

    /// <summary>Records whom a work shows after a change. Returns false if it newly shows somebody who is neither a friend nor a resident.</summary>
    public static bool Note(Transaction db, Creation creation, CreationRecord? record)
    {
        var shown = creation.Participants.Concat((record?.Things ?? []).Select(thing => thing.Player).OfType<string>())
            .Distinct().Where(player => player != creation.Owner && Profiles.Find(db, player) is not null).ToList();
        var known = db.All($"select profile_id from appearances where creation_id = {creation.Id}", row => row.GetString(0));
        foreach (var gone in known.Except(shown))
            db.Execute($"delete from appearances where creation_id = {creation.Id} and profile_id = {gone}");

        var (welcome, strangers) = (0, shown.Except(known).ToList());
        foreach (var player in strangers.Where(player => Friendships.AreFriends(db, creation.Owner, player) || Residents.Includes(db, player)))
            welcome += db.Execute($"insert into appearances values ({creation.Id}, {player})");
        return welcome == strangers.Count;
    }
}
