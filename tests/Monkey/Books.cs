using Plays;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Monkey;

/// <summary>Compares what players believe to own with what the backend has granted and charged.</summary>
internal sealed class Books(Town town)
{
    private IReadOnlyDictionary<string, int> pieces = new Dictionary<string, int>();

    /// <returns>A complaint, or none.</returns>
    public string? Audit(Player player) => player.Persists(() => Compare(player));

    /// <summary>What cannot be used up only ever changes hands.</summary>
    public string? AuditItems()
    {
        var before = pieces;
        pieces = town.Backend.CountLastingItems();
        return before.Where(item => pieces.GetValueOrDefault(item.Key) < item.Value).Select(item => $"a piece of {item.Key} has vanished").FirstOrDefault();
    }

    private string? Compare(Player player)
    {
        var (backend, profileId) = (town.Backend, player.ProfileId);
        foreach (var currency in (string[])["soft", "hard", "pompoms"])
        {
            var (shown, kept) = (player.Ask(() => DataModels.Get<Wallet>().GetAmount(currency)), backend.BalanceOf(profileId, currency));
            if (shown != kept)
                return $"believes to have {shown} {currency} and has {kept}";
        }

        var (believed, owned) = (player.WaitsFor(player.Ask(() => Belongings(profileId))), backend.ItemsOf(profileId));
        return believed.Order().SequenceEqual(owned.Order())
            ? null
            : $"does not know of his [{string.Join(", ", owned.Except(believed))}] and believes to own [{string.Join(", ", believed.Except(owned))}]";
    }

    private static async Task<string[]> Belongings(string profileId) =>
        [.. (await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(profileId, null, null, default)).Select(owned => owned.Item.Id!)];
}
