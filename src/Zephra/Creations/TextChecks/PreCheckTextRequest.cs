/*
 * Sends a GraphQL query to the UGC edge and reads the filter's verdict out of the answer.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Asks the text filter about a text before it is sent to anyone.</summary>
public sealed class PreCheckTextRequest : ServiceEdgeRequest<PreCheckTextResponseData>
{
    /// <summary>
    /// Used for both policies in the query, so both results fill the same PolicyData properties.
    /// </summary>
    private const string Policy = "{ filteredParts { start end match } hasFilteredParts filteredText highestRiskLevel @addition }";

    /// <summary>
    /// The variable names must equal the camel-case property names of PreCheckTextVariables:
    /// GameId, for example, is sent as gameId.
    /// </summary>
    private const string Query =
        "query PreCheckText($gameId: String!, $profileId: String!, $culture: String!, $contentId: String!, $location: String!, $text: String!, " +
        "$textType: String!) { preCheckText(gameId: $gameId, profileId: $profileId, culture: $culture, contentId: $contentId, location: $location, " +
        "text: $text, textType: $textType) { originalText unrestrictedPolicy " + Policy + " restrictedPolicy " + Policy + " isMessageOk policy policyName } }";

    public PreCheckTextRequest(PreCheckTextVariables variables)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeUgc() + "/graphql", needsAuthorization: true) =>
        GraphQLQuery = new GraphQLQuery { Query = Query, Variables = JsonConvert.SerializeObject(variables) };

    /// <summary>
    /// The path ends in the query's field name, so the two must change together.
    /// </summary>
    protected override PreCheckTextResponseData? GetSuccessValue(HttpResponseData response) =>
        GraphAnswer.Read<PreCheckTextResponseData>(GetJsonFromBinary(response), "data.preCheckText");
}
