/*
 * Reads the JSON body of a refused request into the error type that the caller chooses. The
 * request's name only serves to label the log entry if parsing fails.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.SignIn;

internal static class TokenErrorReader
{
    /// <summary>Why the identity service refused; null where it did not say.</summary>
    public static T? Read<T>(HttpResponseData response, string requestName)
        where T : class
    {
        // Searches within the header, so "application/json; charset=utf-8" counts too; a missing
        // header gives null, which is not true.
        var isJson = response.Headers?.GetValueOrDefault("Content-Type")?.Contains("application/json", StringComparison.OrdinalIgnoreCase) == true;
        if (!isJson || response.ErrorMessage.Length == 0)
            return null;

        try
        {
            return JsonConvert.DeserializeObject<T>(response.ErrorMessage);
        }
        catch (JsonException e)
        {
            ServiceLocator.GetInstance<ILogIt>().LogException(
                e, $"{requestName}::GetFailureValue() - Failed to parse httpResponse.ErrorMessage: \"{response.ErrorMessage}");
            return null;
        }
    }
}
