using LocalBackend.Core;

namespace LocalBackend.Creations;

/// <summary>
/// Pages of creations that a player may see. There are so few players that all countries share these lists. Only the works of residents differ, since
/// each country has its own copies.
/// </summary>
/// <param name="type">Type of the creations; empty for all types except avatars.</param>
internal sealed class CreationLists(Transaction db, string asker, string type, int pageSize)
{
    /// <summary>
    /// The newest creations first. A private creation counts as new when it is published. The cursor names a creation instead of a page
    /// number, so that nothing appears twice if newer ones are added meanwhile.
    /// </summary>
    /// <param name="owner">Owner of the creations. Null gives those of all players, but only public ones.</param>
    public CreationPage Recent(long? cursor, string? owner = null, bool ofFriends = false)
    {
        var found = Select(owner, ofFriends, cursor ?? long.MaxValue, DateTimeOffset.UnixEpoch, byReactions: false, skip: 0);
        return PageOf(found, () => found[pageSize - 1].Place);
    }

    /// <summary>The creations with the most hearts first.</summary>
    /// <param name="page">Page number, from 1.</param>
    /// <param name="since">Creations that are older are left out.</param>
    public CreationPage Top(long page, DateTimeOffset since) =>
        PageOf(Select(null, ofFriends: false, long.MaxValue, since, byReactions: true, (page - 1) * pageSize), () => page + 1);

    /// <summary>
    /// Number of other players' works to which a player could still give a heart. For statuses, only the current ones count.
    /// </summary>
    public static int CountUnloved(Transaction db, string profileId, string type)
    {
        var others = db.All(
            $"""
            select id from creations where type = {type} and owner <> {profileId}
                and id not in (select creation_id from reactions where profile_id = {profileId})
                and (type <> {StatusPosts.Type} or exists (select 1 from attributes where profile_id = owner and id = json_extract(additional_data, '$.WAYD')))
            """,
            row => row.GetString(0));
        return new CreationLists(db, profileId, type, int.MaxValue - 1).Select(null, ofFriends: false, long.MaxValue, DateTimeOffset.UnixEpoch, byReactions: false, skip: 0)
            .Select(entry => entry.Id).Intersect(others).Count();
    }

    private CreationPage PageOf(List<(string Id, long Place)> found, Func<long> next) =>
        new([.. found.Take(pageSize).Select(entry => CreationStore.Find(db, entry.Id)!.SeenBy(asker))], found.Count > pageSize ? next() : null);

    private List<(string Id, long Place)> Select(string? owner, bool ofFriends, long beforePlace, DateTimeOffset since, bool byReactions, long skip) => db.All(
        $"""
        with friends as (select friend_id from friendships where profile_id = {asker})
        select id, place from creations
        where place < {beforePlace} and coalesce(published, added) >= {since}
            and (type = {type} or {type} = '' and type <> {CreationStore.Avatar})
            and owner = coalesce({owner}, owner)
            and (not {ofFriends} or owner in friends)
            and (privacy_status = 'Public' or {owner == asker} or privacy_status = 'Friends' and {ofFriends || owner is not null} and owner in friends)
            and (owner = {owner} or owner not in (select profile_id from residents
                where culture <> (select culture from profiles where id = {asker})))
            and (owner = {asker} or not exists (select 1 from hidden_creations where hidden_creations.id = creations.id))
            and not exists (select 1 from blocks where blocker = owner and blocked = {asker} or blocker = {asker} and blocked = owner)
        order by case when {byReactions} then (select count(*) from reactions where creation_id = creations.id and profile_id <> owner) end desc, place desc
        limit {pageSize + 1} offset {skip}
        """,
        row => (row.GetString(0), row.GetInt64(1)));
}

/// <param name="Next">Cursor or number of the next page; null if this is the last one.</param>
internal sealed record CreationPage(List<Creation> Creations, long? Next);
