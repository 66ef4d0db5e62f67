/*
 * Sends a GET for the player's blocked list, where the direction parameter selects the blocks he
 * has made, and parses the text as a JSON array of ids. A response that is not text is reported
 * and gives null.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Fetches the ids of the players whom the player has blocked.</summary>
public sealed class BlockedByMeRequest : RelationshipRequest<List<string>>
{
    public BlockedByMeRequest()
        : base("GET", "v2", OwnId, "blocked") => Request.AddParameter("direction", "Blocking");

    protected override List<string>? GetSuccessValue(HttpResponseData response)
    {
        if (response is HttpResponseDataText { Text: { } text })
            return JsonConvert.DeserializeObject<List<string>>(text);

        Report.Error("Blocked by me response is not text");
        return null;
    }
}
