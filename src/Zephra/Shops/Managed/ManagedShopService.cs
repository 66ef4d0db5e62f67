/*
 * Finds shops by look-up id and remembers them for each game, holding a lock so that simultaneous
 * calls for one shop send a single request if it succeeds.
 */
using System.Diagnostics.CodeAnalysis;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Shops;

public sealed class ManagedShopService : IManagedShopService
{
    private readonly Dictionary<(string GameId, string LookUpId), Shop> shops = [];
    private readonly SimpleLock turn = new();

    public async Task<Shop> LookUpShop(string lookUpId, string? gameId, CancellationToken ct)
    {
        using var held = await turn.Hold(ct);
        EnsureValidGameIdWithOverride(ref gameId);
        if (shops.TryGetValue((gameId, lookUpId), out var known))
            return known;

        // Only a single match is stored. No match and several matches both count as not found, and
        // failures are asked again next time.
        return await Services.Require<IShopService>().GetShopsFromLookUpAsync(gameId, [lookUpId], ct) switch
        {
            [var shop] => shops[(gameId, lookUpId)] = shop,
            null => throw new ServiceException("The shop service has not answered."),
            _ => throw new ArgumentException($"Shop with lookUpId '{lookUpId}' could not be found."),
        };
    }

    private static void EnsureValidGameIdWithOverride([NotNull] ref string? gameId)
    {
        // This must run before the cache is read, because the game id is part of the key.
        if (string.IsNullOrEmpty(gameId))
            gameId = ManagedContentFactoryContainer.Factory?.GameIdOverride ?? ServiceHelper.CurrentGameId;
    }
}
