using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Social;

namespace LocalBackend.Creations;

/// <summary>
/// Whom a work shows beside its maker. He may let his friends and the town's residents act; who was a friend when he came in may stay. After a
/// block nobody else sees the work any more.
/// </summary>
internal static class Cast
{
    /// <summary>Comes after each change of a work. Says whether it shows nobody else.</summary>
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
