using LocalBackend.Core;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Stores rewards for players to collect, in the transaction of their cause.</summary>
internal sealed class Collects(BackendClock clock)
{
    /// <summary>
    /// Stores items without telling the player, if the cause sends a notice of its own. Returns the "itemCollects" for that notice.
    /// </summary>
    /// <param name="db">The transaction of the cause.</param>
    /// <param name="profileId">The player who gets the items.</param>
    /// <param name="type">Reason for the reward.</param>
    /// <param name="itemIds">Ids of the items.</param>
    /// <param name="subType">Clients show all items with the same type and subtype in one popup.</param>
    public static JArray StoreItems(Transaction db, string profileId, string type, IEnumerable<string> itemIds, string? subType = null)
    {
        var stored = new JArray();
        foreach (var itemId in itemIds)
        {
            var id = Ids.New();
            db.Execute($"insert into item_collects (id, profile_id, type, item_id, sub_type) values ({id}, {profileId}, {type}, {itemId}, {subType})");
            stored.Add(new JObject { ["collectId"] = id, ["itemTemplateLookupId"] = itemId });
        }

        return stored;
    }

    /// <summary>Whether the player can collect this item.</summary>
    public static bool Await(Transaction db, string profileId, string itemId) =>
        db.Number($"select count(*) from item_collects where profile_id = {profileId} and item_id = {itemId}") > 0;

    /// <summary>Stores fame and currency and tells the player.</summary>
    /// <param name="change">The transaction of the cause.</param>
    /// <param name="profileId">The player who gets the reward.</param>
    /// <param name="collect">The reward.</param>
    /// <param name="rewardId">Name of the reward in the notice; null for its type.</param>
    public void Add(IChange change, string profileId, Collect collect, string? rewardId = null)
    {
        var (fame, coins, diamonds, _) = collect.Amounts;
        change.Db.Execute($"""
            insert into collects (id, profile_id, type, fame, coins, diamonds, sender_id, content_id, sub_type)
            values ({collect.Id}, {profileId}, {collect.Type}, {fame}, {coins}, {diamonds}, {collect.SenderId}, {collect.ContentId}, {collect.SubType})
            """);
        Announce(change, profileId, rewardId ?? collect.Type, new JObject
        {
            ["xp"] = fame,
            ["currencyRewards"] = collect.Amounts.CurrencyRewards(),
            ["collect"] = collect.ToJson(),
            ["subType"] = collect.SubType,
            ["sourceProfileId"] = collect.SenderId,
        });
    }

    /// <summary>Stores items as <see cref="StoreItems"/> does, and tells the player.</summary>
    public void AddItems(IChange change, string profileId, string type, IEnumerable<string> itemIds, string? subType = null)
    {
        if (StoreItems(change.Db, profileId, type, itemIds, subType) is { Count: > 0 } stored)
            Announce(change, profileId, type, new JObject { ["itemCollects"] = stored, ["subType"] = subType });
    }

    public void AddLeftovers(IChange change, string profileId, IEnumerable<Leftover> leftovers)
    {
        foreach (var (type, amounts, items) in leftovers)
        {
            if (amounts != default)
                Add(change, profileId, new Collect(type, amounts));
            AddItems(change, profileId, type, items);
        }
    }

    private void Announce(IChange change, string profileId, string rewardId, JObject notice)
    {
        notice["profileId"] = profileId;
        notice["rewardId"] = rewardId;
        notice["when"] = clock.Now.UtcDateTime;
        change.Notify(profileId, PresenceNews.PassiveRewardEarned, notice);
    }
}
