/*
 * Uploads an avatar's files as signed BSON to the player's avatars in this game.
 */
using Zephra.Net;

namespace Zephra.Creations;

public class StoreAvatarSnapshotRequest : CreationStoreRequest<UgcItem>
{
    public StoreAvatarSnapshotRequest(string profileId, string? type, List<PgcUploadingResource>? resources)
    {
        SetAddress("POST", profileId, "avatars");
        SetSignedBody(new AvatarSnapshotCreationData(type, resources).ToBson());
    }

    protected override UgcItem? GetSuccessValue(HttpResponseData response)
    {
        var item = UgcServiceDataConverter.DeserializeUgcItem(TextOf(response));
        // An item without an id is logged with the server's text but still returned, so callers
        // have to check the id.
        if (item is { Id: null or "" })
            LogFailure($"Response code: '{response.StatusCode}'. Text from server: {TextOf(response)}");
        return item;
    }
}
