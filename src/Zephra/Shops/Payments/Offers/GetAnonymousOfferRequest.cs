/*
 * Requests the anonymous offers for a country and platform, without authorization.
 */
namespace Zephra.Shops;

public sealed class GetAnonymousOfferRequest(string? selectedCountry, string? applicationReference, string platform)
    : OffersRequestBase(needsAuthorization: false)
{
    public const string OFFER_TYPE = "GiftCertificate";

    protected override void SetAddress(string location)
    {
        // The offer type also fills the segment in which GetOffersRequest sends the profile id.
        SetPath("v2", "payment-offer", selectedCountry, applicationReference, platform, OFFER_TYPE, OFFER_TYPE);
        Request.Url += $"?country={location}";
    }
}
