using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Account;

internal static class TokenErrorReader
{
    private const int TooManyRequests = 429;
    private const int FirstServerError = 500;

    /// <summary>0 if the player need not wait.</summary>
    public static int ReadMinutesToWait(HttpResponseData response) => response.StatusCode == TooManyRequests
        && JsonText.ReadObject(response.ErrorMessage)?.GetValueOrDefault("minutesRemaining") is long minutes ? (int)minutes : 0;

    /// <summary>
    /// Why the identity service refused; null where it did not say. One that is in trouble, or has had enough for now, has
    /// refused nobody, whatever it says: who is refused is forgotten, and with a guest his only password.
    /// </summary>
    public static T? Read<T>(HttpResponseData response, string requestName)
        where T : class
    {
        var isJson = response.Headers?.GetValueOrDefault("Content-Type")?.Contains("application/json", StringComparison.OrdinalIgnoreCase) == true;
        if (!isJson || response.ErrorMessage.Length == 0 || response.StatusCode is TooManyRequests or >= FirstServerError)
            return null;

        try
        {
            return JsonConvert.DeserializeObject<T>(response.ErrorMessage);
        }
        catch (JsonException e)
        {
            Report.Exception(e, $"{requestName}::GetFailureValue() - Failed to parse httpResponse.ErrorMessage: \"{response.ErrorMessage}");
            return null;
        }
    }
}
