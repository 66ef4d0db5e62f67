using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Account;

internal static class TokenErrorReader
{
    private const int TooManyRequests = 429;
    private const int FirstServerError = 500;

    /// <summary>Minutes until the player may try again; 0 if he need not wait.</summary>
    public static int ReadMinutesToWait(HttpResponseData response) => response.StatusCode == TooManyRequests
        && JsonText.ReadObject(response.ErrorMessage)?.GetValueOrDefault("minutesRemaining") is long minutes ? (int)minutes : 0;

    /// <summary>
    /// Reads the identity service's reason for a refusal. Gives null if there is none, and also for server errors and "too many requests":
    /// those are not refusals, and a refused login is forgotten, which for a guest means that his only password is lost.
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
