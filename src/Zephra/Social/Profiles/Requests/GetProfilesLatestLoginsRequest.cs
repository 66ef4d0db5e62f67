/*
 * Splits the wanted profiles into those already initialized and those still to be loaded, and asks
 * the service for the second group only. Parsing an answer marks its profiles as initialized, so a
 * later request for them can do without the service.
 */
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Gives profiles with all data of the profile service. Only profiles whose data is still missing are requested.</summary>
public sealed class GetProfilesLatestLoginsRequest : ServiceBaseRequest<Profile[]>
{
    private readonly Profile[] known;
    private readonly bool isComplete;

    public GetProfilesLatestLoginsRequest(IEnumerable<string> profileIds)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileIdentity(), needsAuthorization: true)
    {
        // ToLookup runs at once, so the split reflects the moment of construction. With ids a, b
        // and c, of which only b is initialized, known is [b] and the URL ends in "a,c".
        var wanted = profileIds.Select(ProfileManager.Instance.GetOrCreateProfile).OfType<Profile>().ToLookup(profile => profile.Initialized);
        known = [.. wanted[true]];
        isComplete = !wanted[false].Any();
        Request.Url = $"{BaseUrl}/v1/profiles/{string.Join(',', wanted[false].Select(profile => profile.Id))}";
        Request.AddHeader("Accept-Content-Format", "application/json-list");
        Request.AddHeader("Skip-Not-Found-Items", "true");
    }

    /// <summary>
    /// With nothing left to load, the URL has no ids, so the known profiles are returned without an
    /// exchange.
    /// </summary>
    protected override Task<Profile[]?> Exchange(CancellationToken ct) => isComplete ? Task.FromResult<Profile[]?>(known) : base.Exchange(ct);

    /// <summary>
    /// Known profiles come first, so the order can differ from that of the ids. If the list cannot
    /// be read, only the known ones are returned.
    /// </summary>
    protected override Profile[] GetSuccessValue(HttpResponseData response) =>
        [.. known, .. ProfileServiceDataConverter.ParseList(((HttpResponseDataText)response).Text) ?? []];
}
