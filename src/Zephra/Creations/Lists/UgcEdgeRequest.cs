using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Creations;

/// <summary>
/// A query about creations. Throws a <see cref="ServiceException"/> if the service refuses,
/// and a <see cref="ServiceNotFoundException"/> if the answer lacks the result.
/// </summary>
/// <param name="field">The path of the result in the answer's data.</param>
public abstract class UgcEdgeRequest<T>(string field) : ServiceEdgeRequest<T>(DataModels.Get<DiscoveryDataModel>().GetEdgeUgc() + "/graphql", needsAuthorization: true)
    where T : class
{
    protected const string Basics = "id title lastEditedDate lifecycleStatus owner type commentCount ";

    protected const string Details =
        "...on Movie {duration views }reactions {reactionTypeId count reacted @addition }resources {type id } " +
        "profile {id name membership {lastTierExpiry } avatar(preferredGameId: $gameId) {face full }}";

    protected const string Page = "{nextPage entries {" + Basics + "privacyStatus " + Details + "}}";

    protected static string GameId => GameConfig.Instance.EnvironmentConfig.GameId ?? "";

    protected static string MyProfileId => DataModels.Get<UserSession>().Profile?.Id ?? "";

    protected static string MyCulture => DataModels.Get<UserSession>().Profile?.Culture ?? "";

    /// <summary>Sets the query. This service expects the variables as a string of JSON.</summary>
    protected void SetQuery(string query, object variables) => GraphQLQuery = new GraphQLQuery { Query = query, Variables = JsonConvert.SerializeObject(variables) };

    protected override T? GetSuccessValue(HttpResponseData response)
    {
        if (GraphAnswer.Read<T>(GetJsonFromBinary(response), "data." + field) is { } result)
            return result;

        Failed = true;
        LogServiceError();
        throw new ServiceNotFoundException($"The answer has no {field}.");
    }
}
