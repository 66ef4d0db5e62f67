using LocalBackend.Core;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Lets rewards wait for a player, in the transaction of their cause.</summary>
internal sealed class Collects(BackendClock clock)
{
    /// <summary>Stores things without a notice, for a cause that has one of its own; gives the "itemCollects" for that.</summary>
    /// <param name="db">The cause.</param>
    /// <param name="profileId">Who gets them.</param>
    /// <param name="type">Why.</param>
    /// <param name="itemIds">What.</param>
    /// <param name="subType">Clients show those of one type and sub-type in one popup.</param>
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

    /// <summary>Whether a thing waits to be claimed.</summary>
    public static bool Await(Transaction db, string profileId, string itemId) =>
        db.Number($"select count(*) from item_collects where profile_id = {profileId} and item_id = {itemId}") > 0;

    /// <summary>Stores fame and currency and tells the player of them.</summary>
    /// <param name="change">The cause.</param>
    /// <param name="profileId">Who gets them.</param>
    /// <param name="collect">What, and why.</param>
    /// <param name="rewardId">What the notice calls the reward, where that is not the type.</param>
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

    /// <summary>Stores things as <see cref="StoreItems"/> does, and tells the player of them.</summary>
    public void AddItems(IChange change, string profileId, string type, IEnumerable<string> itemIds, string? subType = null)
    {
        if (StoreItems(change.Db, profileId, type, itemIds, subType) is { Count: > 0 } stored)
            Announce(change, profileId, type, new JObject { ["itemCollects"] = stored, ["subType"] = subType });
    }

    private void Announce(IChange change, string profileId, string rewardId, JObject notice)
    {
        notice["profileId"] = profileId;
        notice["rewardId"] = rewardId;
        notice["when"] = clock.Now.UtcDateTime;
        change.Notify(profileId, PresenceNews.PassiveRewardEarned, notice);
    }
}
