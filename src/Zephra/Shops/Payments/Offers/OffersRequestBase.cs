using Zephra.Assets;
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>A request for offers. They depend on the machine's location, which is looked up just before the request is sent.</summary>
public abstract class OffersRequestBase(bool needsAuthorization)
    : ServiceBaseRequest<OffersData>(DataModels.Get<DiscoveryDataModel>().GetOffers(), needsAuthorization)
{
    protected override async Task<OffersData?> Exchange(CancellationToken ct)
    {
        var location = await CountryModel.GetClientLocationFromGeo(ct);
        SetAddress(Uri.EscapeDataString(location ?? ""));
        return await base.Exchange(ct);
    }

    protected abstract void SetAddress(string location);

    protected override OffersData? GetSuccessValue(HttpResponseData response) => PaymentJson.Read<OffersData>(response);
}
