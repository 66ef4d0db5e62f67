/*
 * Builds the GraphQL mutation that redeems a code for a profile in the current game, and reads the
 * reply's "redeem" object into a RedeemCodeResult.
 */
using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>Redeems a code.</summary>
public sealed class RedeemCodeRequest : ServiceEdgeRequest<RedeemCodeResult>
{
    private const string Mutation =
        "mutation RedeemCode($profileId: String!, $gameId: String!, $redeemCode: String!, $gender: String) { " +
        "redeem(input: {profileId: $profileId, gameId: $gameId, redeemCode: $redeemCode, gender: $gender}) { success error } }";

    /// <summary>
    /// GraphQL binds values by name, so the property names in Variables must stay equal to the $
    /// names in Mutation.
    /// </summary>
    public RedeemCodeRequest(string profileId, string redeemCode, string? gender)
        : base(DataModels.Get<DiscoveryDataModel>().GetRedeemCodes() + "/graphql", needsAuthorization: true) => GraphQLQuery = new GraphQLQuery
        {
            Query = Mutation,
            Variables = new { profileId, gameId = GameConfig.Instance.EnvironmentConfig.GameId, redeemCode, gender },
        };

    protected override RedeemCodeResult GetSuccessValue(HttpResponseData response)
    {
        var result = GetResultDataDictionary(response).GetDict("redeem");
        // A missing "redeem" object or "success" key counts as failure.
        return new RedeemCodeResult(result?.GetValueOrDefault("success") is true, result.GetString("error"));
    }
}
