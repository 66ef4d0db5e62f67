/*
 * Sends a GraphQL query, with the code as a variable, and gives a yes or no by which
 * RedeemCodePresenter decides whether to ask for a gender.
 */
using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>Asks whether a code brings clothes, for which the player has to choose a gender.</summary>
public sealed class HasVoucherItem : ServiceEdgeRequest<bool>
{
    public HasVoucherItem(string redeemCode)
        : base(DataModels.Get<DiscoveryDataModel>().GetRedeemCodes() + "/graphql", needsAuthorization: true) => GraphQLQuery = new GraphQLQuery
        {
            Query = "query VoucherHasItems($redeemCode: String!) {voucherHasItems (redeemCode: $redeemCode){success error}}",
            Variables = JsonText.Write(new Dictionary<string, object?> { ["redeemCode"] = redeemCode }),
        };

    /// <summary>
    /// A missing object, a missing entry or anything but a true value counts as no.
    /// </summary>
    protected override bool GetSuccessValue(HttpResponseData response) =>
        GetResultDataDictionary(response).GetDict("voucherHasItems")?.GetValueOrDefault("success") is true;
}
