using Newtonsoft.Json.Linq;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Adds up how many requests wait for the player in some lists.</summary>
public abstract class UnreadCountQuery : RelationshipQuery<int>
{
    private readonly string[] lists;

    private protected UnreadCountQuery(string query, Dictionary<string, object?> variables, params string[] lists)
        : base(query, variables) => this.lists = lists;

    protected override int GetSuccessValue(HttpResponseData response) =>
        lists.Sum(list => (int?)ReadAt<JObject>(response, "data." + list)?["totalCount"] ?? throw new ServiceException($"The answer does not count {list}."));
}
