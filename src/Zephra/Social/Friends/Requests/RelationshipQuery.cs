using Zephra.Net;

namespace Zephra.Social;

/// <summary>A GraphQL query about relationships. Its variables are sent as a JSON string.</summary>
public abstract class RelationshipQuery<T> : ServiceEdgeRequest<T>
{
    private protected RelationshipQuery(string query, Dictionary<string, object?> variables)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeRelationships() + "/graphql", needsAuthorization: true) =>
        GraphQLQuery = new GraphQLQuery { Query = query, Variables = JsonText.Write(variables) };
}
