using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Creations;

public abstract class CommentsEdgeRequest<T>() : ServiceEdgeRequest<T>(DataModels.Get<DiscoveryDataModel>().GetEdgeComments() + "/graphql", needsAuthorization: true)
{
    /// <summary>Sets the query. This service expects the variables as a string of JSON.</summary>
    protected void SetQuery(string query, object variables) => GraphQLQuery = new GraphQLQuery { Query = query, Variables = JsonConvert.SerializeObject(variables) };
}
