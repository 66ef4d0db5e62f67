/*
 * Fetches one page of the signed-in player's conversations and parses the answer's text into a
 * list.
 */
using System.Globalization;
using Zephra.Net;

namespace Zephra.Social;

public sealed class GetConversationListRequest : MessengerRequest<List<MessengerConversation>>
{
    public GetConversationListRequest(int page, int pageSize)
    {
        SetPath("v1", "participants", OwnId, "conversations");
        // The invariant culture keeps the numbers in the query independent of the device's
        // language.
        Request.AddParameter("page", page.ToString(CultureInfo.InvariantCulture));
        Request.AddParameter("pageSize", pageSize.ToString(CultureInfo.InvariantCulture));
    }

    protected override List<MessengerConversation> GetSuccessValue(HttpResponseData response) => MessengerConversation.CreateListFrom(TextOf(response));
}
