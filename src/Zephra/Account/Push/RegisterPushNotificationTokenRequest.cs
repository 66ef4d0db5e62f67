/*
 * Posts this device's push token to the backend for one profile and game. The body repeats the
 * profile and game ids that are also part of the URL.
 */
using Zephra.Net;

namespace Zephra.Account;

public sealed class RegisterPushNotificationTokenRequest : ServiceBaseRequest<bool>
{
    public RegisterPushNotificationTokenRequest(string profileId, string token)
        : base(DataModels.Get<DiscoveryDataModel>().GetPushNotifications(), needsAuthorization: true)
    {
        var gameId = GameConfig.Instance.EnvironmentConfig.GameId;
        Request.Url = $"{BaseUrl}/v1/profiles/{profileId}/games/{gameId}/pushnotifications/tokens";
        Request.Verb = "POST";
        Request.SetBody(JsonText.Write(new Dictionary<string, object?> { ["profileId"] = profileId, ["gameId"] = gameId, ["recipientToken"] = token }));
    }

    /// <summary>
    /// The body is not read: an answer that gets this far counts as a registration.
    /// </summary>
    protected override bool GetSuccessValue(HttpResponseData response) => true;
}
