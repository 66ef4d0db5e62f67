using LocalBackend.Core;

namespace LocalBackend.Creations;

/// <summary>The home of a resident or friend. A player can always find it, whoever else is online.</summary>
/// <param name="Id">Id of the creation.</param>
/// <param name="Owner">The resident or friend.</param>
/// <param name="IsLoved">Whether the player has given it a heart.</param>
internal sealed record KnownHome(string Id, string Owner, bool IsLoved)
{
    /// <summary>All homes that a player can always find.</summary>
    public static List<KnownHome> Of(Transaction db, string profileId) => db.All(
        $"""
        select id, owner, id in (select creation_id from reactions where profile_id = {profileId}) from creations
        where type = {CreationTexts.Home} and privacy_status = 'Public'
            and owner in (
                select friend_id from friendships where profile_id = {profileId}
                union select profile_id from residents where culture = (select culture from profiles where id = {profileId}))
            and exists (select 1 from attributes where profile_id = owner and home = creations.id)
            and not exists (select 1 from hidden_creations where hidden_creations.id = creations.id)
            and not exists (select 1 from blocks where blocker = owner and blocked = {profileId} or blocker = {profileId} and blocked = owner)
        """,
        row => new KnownHome(row.GetString(0), row.GetString(1), row.GetBoolean(2)));
}
