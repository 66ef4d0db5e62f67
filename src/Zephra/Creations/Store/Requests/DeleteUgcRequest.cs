using Zephra.Net;

namespace Zephra.Creations;

public sealed class DeleteUgcRequest : CreationStoreRequest<bool>
{
    public DeleteUgcRequest(string profileId, string itemId) => SetAddress("DELETE", profileId, "content", itemId);

    protected override bool GetSuccessValue(HttpResponseData response) => response.Success;
}
