/*
 * Loads the greeting definitions through the session cache and sends greetings with their help.
 * SendGreeting finds the definition, compares its price with the wallet, lets Send make the
 * request, and turns the answer into a waiting time or an exception. The waiting times are kept in
 * the cached SpecialGreeting objects, so all who hold these objects share them.
 */
using Zephra.Account;
using Zephra.Net;
using Zephra.Shops;

namespace Zephra.Social;

/// <summary>Sends greetings, and remembers when each type can be sent again.</summary>
public sealed class GreetingService(ICacheProvider cacheProvider) : IGreetingService
{
    private const string CacheKey = "greetings";

    /// <summary>Members have a cache region of their own: since they wait less, the greetings are reloaded when a player becomes a member.</summary>
    private static string Region => DataModels.Get<UserSession>().Profile?.IsMember == true ? "members" : "";

    public async Task<List<SpecialGreeting>> GetGreetingDefinitions(CancellationToken ct) =>
        await cacheProvider.SessionCache.FromSource(() => GetInnerGreetingDefinitions(ct)).GetValueAsync(CacheKey, Region, ct) ?? [];

    public async Task<int> SendGreeting(string receiverProfileId, string type, CancellationToken ct)
    {
        var greeting = (await GetGreetingDefinitions(ct)).Find(definition => definition.Id == type);
        // Spares a request that the player can't pay for. A type without a definition is not
        // refused here; the server decides about it.
        if (greeting is not null && DataModels.Get<Wallet>().GetAmount(Currencies.Hard) < greeting.Cost)
            throw new NotEnoughCurrencyException(Currencies.Hard);

        var answer = await Send(receiverProfileId, type, greeting, ct);
        if (answer.Success)
        {
            // With 60 seconds from the server the pause is 61; without Data, as after a look into
            // the wallet, it is 1.
            var pause = (answer.Data?.NextGreetingSecondsRemaining ?? 0) + 1;
            UpdateCachedRemainingTime(pause, greeting, receiverProfileId);
            return pause;
        }

        var (reason, wait) = (answer.Error?.Reason ?? "", (answer.Error?.NextGreetingSecondsRemaining ?? 0) + 1);
        if (reason == nameof(ResponseType.FailedCannotAfford))
            throw new NotEnoughCurrencyException(Currencies.Hard);
        // Of the refusals, only this one changes the stored time; for the others the wait just
        // travels in the exception.
        if (reason == nameof(ResponseType.FailedNoMoreGreetingsAllowed))
            UpdateCachedRemainingTime(wait, greeting, receiverProfileId);
        throw new GreetingFailedException(reason, wait);
    }

    /// <summary>Stores the waiting time. A free greeting has one waiting time for all receivers, stored under the player's own id.</summary>
    internal static void UpdateCachedRemainingTime(int remainingSeconds, SpecialGreeting? greeting, string? receiverProfileId)
    {
        // Nothing is stored without a key: for a paid greeting that is a missing receiver, for a
        // free one a missing profile id.
        if (greeting is null || (greeting.Cost < 1 ? ServiceHelper.CurrentProfileId : receiverProfileId) is not { } key)
            return;

        // The seconds are added in UTC, so a switch to or from daylight saving time doesn't change
        // the length of the wait.
        greeting.CooldownCache[key] = App.Clock.UtcNow.AddSeconds(remainingSeconds).ToLocalTime();
        greeting.ForceCachePropertyChanged();
    }

    private static async Task<List<SpecialGreeting>> GetInnerGreetingDefinitions(CancellationToken ct) =>
        [.. (await new GetGreetingDefinitionsRequest().Send(ct)).Select(GreetingFactory.ToGreetingDefinition)];

    /// <summary>
    /// Sends the request. If it fails in a way that leaves the outcome open, looks for traces of
    /// the greeting and, if there are some, builds a successful answer itself.
    /// </summary>
    private static async Task<SendGreetingResponse> Send(string receiverProfileId, string type, SpecialGreeting? greeting, CancellationToken ct)
    {
        // The balance must be read before sending, as the price is looked for in the difference:
        // with 100 diamonds before and a price of 20, a new balance of 80 or less counts as sent.
        var (request, diamonds) = (new SendGreetingRequest(receiverProfileId, type), DataModels.Get<Wallet>().GetAmount(Currencies.Hard));
        try
        {
            return await request.Send(ct);
        }
        catch (ServicePaymentRequiredException)
        {
            throw new NotEnoughCurrencyException(Currencies.Hard);
        }
        catch (ServiceException) when (request.HasToBeLookedFor && greeting is not null)
        {
            // If the greeting has arrived, it was paid for, or the next free one has to wait.
            if (greeting.Cost > 0 && await Wallet.ReadAnew(ct) && DataModels.Get<Wallet>().GetAmount(Currencies.Hard) <= diamonds - greeting.Cost)
                return new SendGreetingResponse(true, null, null);
            // Asks the server anew, since the cached definition doesn't know the new waiting time.
            // If 30 seconds remain, the greeting counts as sent with a pause of 30; at 0 the first
            // exception is thrown on.
            if (greeting.Cost < 1 && Array.Find(await new GetGreetingDefinitionsRequest().Send(ct), one => one.GreetingType == type) is { NextGreetingSecondsRemaining: > 0 and var pause })
                return new SendGreetingResponse(true, new(pause), null);
            throw;
        }
    }
}
