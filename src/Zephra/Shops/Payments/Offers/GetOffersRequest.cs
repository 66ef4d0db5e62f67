/*
 * Requests the offers for one profile, with authorization.
 */
namespace Zephra.Shops;

public sealed class GetOffersRequest(string? profileId, string? selectedCountry, string? applicationReference, string platform, bool isVip)
    : OffersRequestBase(needsAuthorization: true)
{
    public const string TYPE_NOT_SET = "NotSet";

    protected override void SetAddress(string location)
    {
        // The selected country goes into the path and the location into the query, so the two may
        // differ.
        SetPath("v2", "payment-offer", selectedCountry, applicationReference, platform, profileId, TYPE_NOT_SET);
        Request.Url += $"?country={location}&isvip={isVip}";
    }
}
