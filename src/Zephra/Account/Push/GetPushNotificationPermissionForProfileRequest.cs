/*
 * Asks the backend whether a profile may register push tokens for this game, and reduces the JSON
 * answer to its TokenRegistrationAllowed field. PushNotificationController sends it for a player
 * who is not a guest and keeps the result.
 */
using Zephra.Net;

namespace Zephra.Account;

public sealed class GetPushNotificationPermissionForProfileRequest : ServiceBaseRequest<bool>
{
    public GetPushNotificationPermissionForProfileRequest(string profileId)
        : base(DataModels.Get<DiscoveryDataModel>().GetPushNotifications(), needsAuthorization: true) =>
        Request.Url = $"{BaseUrl}/v1/profiles/{profileId}/games/{GameConfig.Instance.EnvironmentConfig.GameId}/pushnotifications/tokens/permissions";

    protected override bool GetSuccessValue(HttpResponseData response) =>
        FieldJson.Read<Permission>(((HttpResponseDataText)response).Text!).TokenRegistrationAllowed;

    private sealed class Permission
    {
        public bool TokenRegistrationAllowed { get; set; }
    }
}
