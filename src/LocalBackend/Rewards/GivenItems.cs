using LocalBackend.Core;

namespace LocalBackend.Rewards;

/// <summary>Remembers which items players got for rewards of a month, so that the calendar and the track go on showing them.</summary>
internal static class GivenItems
{
    public static void Remember(Transaction db, string profileId, string rewardId, Period period, string[] items) =>
        db.Execute($"insert or replace into given_items values ({profileId}, {rewardId}, {period.Start}, {string.Join(' ', items)})");

    /// <summary>Finds the items. Returns null if the player has not had the reward in that period.</summary>
    public static string[]? Find(Transaction db, string profileId, string rewardId, Period period) =>
        db.Text($"select items from given_items where profile_id = {profileId} and reward_id = {rewardId} and period = {period.Start}")
            ?.Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
