/*
 * Reads totalCount of each named list below "data" and returns the sum.
 */
using Newtonsoft.Json.Linq;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Counts the unanswered requests in one or more lists.</summary>
public abstract class UnreadCountQuery : RelationshipQuery<int>
{
    private readonly string[] lists;

    private protected UnreadCountQuery(string query, Dictionary<string, object?> variables, params string[] lists)
        : base(query, variables) => this.lists = lists;

    /// <summary>
    /// Totals of 2 and 3 give 5. A list without a total throws, so that a broken answer does not
    /// pass for zero requests.
    /// </summary>
    protected override int GetSuccessValue(HttpResponseData response) =>
        lists.Sum(list => (int?)ReadAt<JObject>(response, "data." + list)?["totalCount"] ?? throw new ServiceException($"The answer does not count {list}."));
}
