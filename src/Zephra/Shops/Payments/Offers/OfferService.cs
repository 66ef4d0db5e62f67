/*
 * Fetches offers for the signed-in player or for an anonymous one, and can convert them to
 * packages. Both ways go through Fetch, which uses one lock per service object to send one request
 * at a time. Only the signed-in way filters the result afterwards.
 */
using Zephra.Account;
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class OfferService(ITimeService time) : IOfferService
{
    private readonly SimpleLock requestLock = new();

    private static string? Application => GameConfig.Instance.EnvironmentConfig.PaymentsGameReference;

    public async Task<List<PackageData>> GetAllPackages(CancellationToken ct) => [.. (await GetAllOffers(ct)).Select(OfferExtensions.ToPackageData)];

    public async Task<List<PackageData>> GetAnonymousPackages(CancellationToken ct) =>
        [.. (await GetAnonymousOffers(ct)).Select(OfferExtensions.ToPackageData)];

    /// <summary>Gives the offers for the signed-in player that have not expired.</summary>
    public async Task<List<Offer>> GetAllOffers(CancellationToken ct)
    {
        var offers = await Fetch(CreateOffersRequest, ct);
        // The server time's ticks are taken as UTC without any conversion from a local zone.
        var now = new DateTimeOffset(time.GetServerTime().Ticks, TimeSpan.Zero);
        // Offers that do not say whether they renew are dropped as well; one that expires exactly
        // now counts as expired.
        return offers.FindAll(offer => offer.AutoRenewableSubscription.HasValue && offer.ExpirationTime > now);
    }

    public Task<List<Offer>> GetAnonymousOffers(CancellationToken ct) =>
        Fetch(() => new GetAnonymousOfferRequest(CurrentCountryModel.OrDefault.Region, Application, OfferPlatform.Current), ct);

    /// <summary>
    /// Runs inside Fetch, so a missing profile reaches the caller as a ServiceException from the
    /// awaited task.
    /// </summary>
    private static GetOffersRequest CreateOffersRequest() => DataModels.Get<UserSession>().Profile is { } profile
        ? new GetOffersRequest(profile.Id, profile.Country, Application, OfferPlatform.Current, profile.IsMember)
        : throw new ServiceException("Nobody is signed in who could be made an offer.");

    private async Task<List<Offer>> Fetch(Func<OffersRequestBase> createRequest, CancellationToken ct)
    {
        // The request is created only once the lock is held, so it uses the profile and country of
        // that moment, not of the time of the call.
        using var held = await requestLock.Hold(ct);
        return (await createRequest().Send(ct)).Offers ?? throw new ServiceException("The offers did not arrive.");
    }
}
