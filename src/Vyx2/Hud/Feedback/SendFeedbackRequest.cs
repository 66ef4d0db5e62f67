/*
 * Builds the whole POST request in its constructor: address from the discovery data, path from the
 * game and profile ids, and a JSON body. After the response, IsEnoughForToday tells a refusal for
 * too many messages from other results. A profile must be present before the request is created.
 */
using Vyx2.Account;
using Vyx2.Net;
using Zephra.Net;

namespace Vyx2.Hud;

/// <summary>Sends a player's feedback to the makers of the game, with information about his machine and account.</summary>
public sealed class SendFeedbackRequest : ServiceBaseRequest<bool>
{
    /// <summary>
    /// The HTTP status for too many requests.
    /// </summary>
    private const int TooManyRequests = 429;

    public SendFeedbackRequest(string message, string level) : base(DataModels.Get<DiscoveryDataModel>().GetGameFeedback(), needsAuthorization: true)
    {
        var (profile, device) = (Current.Profile!, ServiceLocator.GetInstance<IDeviceInfo>());
        // Values are sent as texts where they are converted here: isRegistered becomes "True" or
        // "False", and the creation date carries the machine's offset from UTC.
        var data = new Dictionary<string, object?>
        {
            ["message"] = message,
            ["version"] = device.ApplicationVersion,
            ["deviceModel"] = device.HardwareModelName,
            ["operatingSystem"] = device.HardwareOsName,
            ["isRegistered"] = (!profile.IsGuest()).ToString(),
            ["creationDate"] = profile.Created.ToLocalTime().ToString("o"),
            ["userName"] = profile.Name,
            ["country"] = profile.Country,
            ["isVIP"] = profile.IsMember.ToString(),
            ["level"] = level,
        };
        SetPath("v1", "games", GameConfig.Instance.EnvironmentConfig.GameId, "profiles", profile.Id, "feedback", "34da1");
        Request.Verb = "POST";
        // The backend gets the fields one level down, under "data".
        Request.SetBody(JsonText.Write(new Dictionary<string, object?> { ["data"] = data }));
    }

    /// <summary>Whether the player has written as often today as he may.</summary>
    public bool IsEnoughForToday => GetResponseCode() == TooManyRequests;

    /// <summary>
    /// The body of the response is not read, so a response that gets this far counts as success.
    /// </summary>
    protected override bool GetSuccessValue(HttpResponseData response) => true;
}
