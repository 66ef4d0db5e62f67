using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>
/// Keeps track of the other players that a work shows. The owner may add friends and the town's residents. A friend who is already in a work may stay
/// after the friendship has ended. After one of them has blocked the other, only the owner sees the work.
/// </summary>
internal static class Cast
{
    /// <summary>Most players in a work whose accounts are gone. They may stay in it.</summary>
    private const int MostGone = 100;

    /// <summary>Whether another player is in a work that the owner shows to others.</summary>
    public static bool Shows(Transaction db, string owner, string other) => db.Number($"""
        select count(*) from appearances join creations on creations.id = creation_id
        where owner = {owner} and profile_id = {other} and privacy_status <> {CreationStore.Private} and type <> {CreationStore.Avatar}
        """) > 0;

    /// <param name="players">Whom others may not see in a work.</param>
    public static Refusal Refuse(ICollection<string> players) => new(403, "strangerShown", new JProperty("players", players));

    /// <summary>Records whom a work shows after a change. Returns those whom it newly shows although they are neither friends nor residents.</summary>
    public static ICollection<string> Note(Transaction db, Creation creation, CreationRecord? record)
    {
        var added = creation.Participants.Concat((record?.Things ?? []).Select(thing => thing.Player).OfType<string>()).Where(player => player != creation.Owner).ToHashSet();
        foreach (var known in db.All($"select profile_id from appearances where creation_id = {creation.Id}", row => row.GetString(0)).Where(known => !added.Remove(known)))
            db.Execute($"delete from appearances where creation_id = {creation.Id} and profile_id = {known}");
        if (added.Count == 0)
            return [];

        var welcome = db.All($"select friend_id from friendships where profile_id = {creation.Owner} union select profile_id from residents", row => row.GetString(0));
        foreach (var player in welcome.Where(added.Remove))
            db.Execute($"insert into appearances values ({creation.Id}, {player})");
        return added.Count > MostGone ? added : [.. added.Where(player => Profiles.Find(db, player) is not null)];
    }
}
