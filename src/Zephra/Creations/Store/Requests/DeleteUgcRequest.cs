using Zephra.Net;

namespace Zephra.Creations;

public sealed class DeleteUgcRequest : CreationStoreRequest<bool>
{
    public DeleteUgcRequest(string profileId, string itemId) => SetAddress("DELETE", profileId, "content", itemId);

    protected override bool GetSuccessValue(HttpResponseData response) => response.Success;

    /// <summary>There is nothing left to delete if an earlier answer was lost, or if the player has deleted it on another machine.</summary>
    protected override bool GetFailureValue(HttpResponseData httpResponse) => httpResponse.StatusCode == 404;
}
