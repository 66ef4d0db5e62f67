/*
 * Loads the greeting definitions for the signed-in player by naming the GraphQL asset, and reads
 * the array from its place deep in the JSON answer.
 */
using Zephra.Net;

namespace Zephra.Social;

public sealed class GetGreetingDefinitionsRequest : ServiceFederationRequest<GreetingDefinitionDTO[]>
{
    public GetGreetingDefinitionsRequest()
        : base(needsAuthorization: true) => FederationData = new() { GraphQLAssetAddress = "GetGreetingsDefinitions" };

    protected override GreetingDefinitionDTO[]? GetSuccessValue(HttpResponseData response) =>
        ReadAt<GreetingDefinitionDTO[]>(response, "data.profiles.me.greetings.definitions");
}
