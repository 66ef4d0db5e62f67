/*
 * Fetches one page of a conversation's messages together with the cursor for older ones. It
 * derives from ServiceListingRequest instead of MessengerRequest, so it has to name the
 * messenger's address, the need for authorization and the player's id itself.
 */
using System.Globalization;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

public sealed class GetMessagesRequest : ServiceListingRequest<MessagePage>
{
    public GetMessagesRequest(string? conversationId, int pageSize, string? cursor)
        : base(DataModels.Get<DiscoveryDataModel>().GetMessenger(), needsAuthorization: true)
    {
        SetPath("v1", "conversations", conversationId, "history");
        Request.AddParameter("profileId", DataModels.Get<UserSession>().Profile?.Id);
        // The cursor comes from a page read before; if it is null or empty, the parameter is left
        // out.
        if (!string.IsNullOrEmpty(cursor))
            Request.AddParameter("cursor", cursor);
        Request.AddParameter("pageSize", pageSize.ToString(CultureInfo.InvariantCulture));
    }

    protected override MessagePage OnGetSuccessValue(HttpResponseData response) =>
        new(ServiceResponseCursor.GetFromResponseData(response), MessengerMessage.ListFromJson(((HttpResponseDataText)response).Text));
}
