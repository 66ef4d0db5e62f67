using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Plays;

/// <summary>Compares what a player believes to have with what the backend has granted and charged.</summary>
internal static class Ledger
{
    private static readonly string[] Currencies = ["soft", "hard", "pompoms"];

    /// <returns>A complaint about his balances or his level, or none.</returns>
    public static string? FindLie(Town town, Player player)
    {
        var profileId = player.ProfileId;
        foreach (var currency in Currencies)
        {
            var (shown, kept) = (player.Ask(() => DataModels.Get<Wallet>().GetAmount(currency)), town.Backend.BalanceOf(profileId, currency));
            if (shown != kept)
                return $"believes to have {shown} {currency} and has {kept}";
        }

        var (level, reached) = (player.Ask(() => DataModels.Get<UserSession>().Profile?.Level), town.Backend.LevelOf(profileId));
        return level == reached ? null : $"believes to be on level {level} and is on {reached}";
    }

    /// <returns>A complaint about what he owns, or none.</returns>
    public static string? FindLostThing(Town town, Player player)
    {
        var profileId = player.ProfileId;
        var (believed, owned) = (player.WaitsFor(player.Ask(() => Belongings(profileId))), town.Backend.ItemsOf(profileId));
        return believed.Order().SequenceEqual(owned.Order())
            ? null
            : $"does not know of his [{string.Join(", ", owned.Except(believed))}] and believes to own [{string.Join(", ", believed.Except(owned))}]";
    }

    private static async Task<string[]> Belongings(string profileId) =>
        [.. (await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(profileId, null, null, default)).Select(owned => owned.Item.Id!)];
}
