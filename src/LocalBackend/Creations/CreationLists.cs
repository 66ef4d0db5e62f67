using LocalBackend.Core;

namespace LocalBackend.Creations;

/// <summary>
/// Pages of creations that a player may see. There are so few players that all countries share these lists. Only the works of residents differ, since
/// each country has its own copies. A town has many works after a year, so an index must lead to those of a page.
/// </summary>
/// <param name="type">Type of the creations; empty for all types except avatars.</param>
internal sealed class CreationLists(Transaction db, string asker, string type, int pageSize)
{
    /// <summary>Last page of the best-loved creations. For each page, all before it are read again.</summary>
    private const int LastPage = 100;

    private FormattableString IsShownToAll => $"""
        privacy_status = 'Public' and owner not in (
            select profile_id from residents where culture <> (select culture from profiles where id = {asker}))
        """;

    private FormattableString IsOfFriend => $"privacy_status <> 'Private' and owner in (select friend_id from friendships where profile_id = {asker})";

    /// <summary>
    /// The newest creations first. A private creation counts as new when it is published, and to its owner each one when he changes it. The cursor names
    /// a place instead of a page number, so that nothing appears twice if newer ones are added meanwhile.
    /// </summary>
    /// <param name="owner">Owner of the creations. Null gives those of all players, but only public ones.</param>
    public CreationPage Recent(long? cursor, string? owner = null, bool ofFriends = false)
    {
        FormattableString makers = owner == asker ? $"owner = {owner}"
            : owner is not null ? $"owner = {owner} and (privacy_status = 'Public' or {IsOfFriend})"
            : ofFriends ? IsOfFriend
            : IsShownToAll;
        var place = owner == asker ? (FormattableString)$"own_place" : $"place";
        var found = Select($"{makers} and {place} < {cursor ?? long.MaxValue}", $"{place} desc", pageSize + 1);
        return PageOf(found, () => db.Number($"select {place} from creations where id = {found[pageSize - 1].Id}"));
    }

    /// <summary>The creations with the most hearts first.</summary>
    /// <param name="page">Page number, from 1.</param>
    /// <param name="since">Creations that are older are left out.</param>
    public CreationPage Top(long page, DateTimeOffset since) => page > LastPage ? new([], null) : PageOf(
        Select($"{IsShownToAll} and coalesce(published, added) >= {since}", $"hearts desc, place desc", pageSize + 1, (page - 1) * pageSize), () => page + 1);

    /// <summary>
    /// The owners of other players' works to which a player could still give a heart: one for each work. For statuses, only the current ones count.
    /// </summary>
    /// <param name="most">The number from which on nobody needs to know it.</param>
    public static List<string> OwnersOfUnloved(Transaction db, string profileId, string type, int most = int.MaxValue)
    {
        var lists = new CreationLists(db, profileId, type, most);
        var isStatus = type == StatusPosts.Type;
        var isCurrent = isStatus ? (FormattableString)$"id in (select status from attributes where status is not null)" : $"true";
        return lists.Select(
            $"""
            {lists.IsShownToAll} and owner <> {profileId} and {isCurrent}
            and not exists (select 1 from reactions where creation_id = creations.id and profile_id = {profileId})
            """,
            $"place desc",
            most,
            areFew: isStatus).ConvertAll(work => work.Owner);
    }

    private CreationPage PageOf(List<(string Id, string Owner)> found, Func<long> next) =>
        new([.. found.Take(pageSize).Select(entry => CreationStore.Find(db, entry.Id)!.SeenBy(asker))], found.Count > pageSize ? next() : null);

    /// <param name="areFew">
    /// Whether the condition names some ids. With the plus, the database begins with those; otherwise it would read all that was ever made of the type.
    /// </param>
    private List<(string Id, string Owner)> Select(FormattableString condition, FormattableString order, int most, long skip = 0, bool areFew = false)
    {
        var isOfType = areFew ? (FormattableString)$"+type = {type}"
            : type.Length > 0 ? (FormattableString)$"type = {type}"
            : $"type <> {CreationStore.Avatar}";
        return db.All(
            $"""
            select id, owner from creations
            where {isOfType} and {condition}
                and (owner = {asker} or not exists (select 1 from hidden_creations where hidden_creations.id = creations.id))
                and not exists (select 1 from blocks where blocker = owner and blocked = {asker} or blocker = {asker} and blocked = owner)
            order by {order} limit {most} offset {skip}
            """,
            row => (row.GetString(0), row.GetString(1)));
    }
}

/// <param name="Next">Cursor or number of the next page; null if this is the last one.</param>
internal sealed record CreationPage(List<Creation> Creations, long? Next);
