/*
 * Fetches the player's subscription and turns its raw strings into a typed Subscription. No
 * subscription gives null, whereas an unknown provider or an unreadable date throws a
 * ServiceException. The platform is derived from the provider, and the game's name comes from the
 * games' metadata.
 */
using System.Globalization;
using Zephra.Net;

namespace Zephra.Shops;

public sealed class SubscriptionService : ISubscriptionService
{
    /// <summary>
    /// Several providers share a platform: Adyen gives Web and AmazonStore gives Android. Unknown
    /// and undefined numbers throw, so a new provider needs a case here.
    /// </summary>
    public static PaymentPlatform ExtractPaymentPlatform(PaymentProviderIdentifier provider) => provider switch
    {
        PaymentProviderIdentifier.Dibs or PaymentProviderIdentifier.Ingenico or PaymentProviderIdentifier.Boku
            or PaymentProviderIdentifier.Generous or PaymentProviderIdentifier.Adyen => PaymentPlatform.Web,
        PaymentProviderIdentifier.GooglePlay or PaymentProviderIdentifier.AmazonStore => PaymentPlatform.Android,
        PaymentProviderIdentifier.AppleStore => PaymentPlatform.IOS,
        PaymentProviderIdentifier.Udp => PaymentPlatform.UDP,
        _ => throw new ServiceException($"Unknown PaymentProviderIdentifier: {provider}"),
    };

    public async Task<Subscription?> GetActiveSubscription(CancellationToken ct)
    {
        if (await new GetActiveSubscriptionRequest().Send(ct) is not { } answer)
            return null;
        // TryParse accepts names in their exact case as well as numbers: "GooglePlay" and "3" both
        // give GooglePlay. An undefined number such as "42" passes here too and only throws in
        // ExtractPaymentPlatform.
        if (!Enum.TryParse<PaymentProviderIdentifier>(answer.PaymentProvider, out var provider))
            throw new ServiceException("SubscriptionService::Failed to parse 'paymentProvider' " + answer.PaymentProvider);
        // A date without an offset counts as UTC; one with an offset is converted below, so
        // 12:00+02:00 becomes 10:00.
        if (!DateTimeOffset.TryParse(answer.NextRenewalDate, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var renewal))
            throw new ServiceException("SubscriptionService::Failed to parse 'nextRenewalDate' " + answer.NextRenewalDate);

        // A missing content id or an unknown game name becomes an empty string instead of failing
        // the call.
        return new Subscription(
            answer.GameId,
            ExtractPaymentPlatform(provider),
            renewal.UtcDateTime,
            answer.ContentId ?? "",
            DataModels.Get<GamesMetadata>().Get(answer.GameId ?? "")?.Name ?? "",
            answer.GameId == GameConfig.Instance.EnvironmentConfig.GameId);
    }
}
