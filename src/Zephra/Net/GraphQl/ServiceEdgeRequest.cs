namespace Zephra.Net;

/// <summary>A query or mutation that is sent to a single service's GraphQL address.</summary>
public abstract class ServiceEdgeRequest<T>(string? baseUrl, bool needsAuthorization) : GraphQLRequest<T>(baseUrl, needsAuthorization)
{
    /// <summary>The request's body. Derived classes set it in their constructors.</summary>
    protected GraphQLQuery GraphQLQuery { get; set; } = new();

    private protected override GraphQLQuery CreateQuery() => GraphQLQuery;

    /// <summary>
    /// The answer's data, or an empty dictionary. The answer's first error is reported; if it asks the client to pause, a
    /// <see cref="TooManyRequestsException"/> is thrown.
    /// </summary>
    protected static Dictionary<string, object?> GetResultDataDictionary(HttpResponseData response)
    {
        if (JsonText.ReadObject(GetJsonFromBinary(response)) is not { } answer)
            return [];

        if (answer.GetValueOrDefault("errors") is List<object?> { Count: > 0 } errors)
            ReportError(errors[0] as Dictionary<string, object?>);

        return answer.GetValueOrDefault("ugcListData") as Dictionary<string, object?>
            ?? answer.GetValueOrDefault("data") as Dictionary<string, object?>
            ?? [];
    }

    private static void ReportError(Dictionary<string, object?>? error)
    {
        var message = error?.GetValueOrDefault("message")?.ToString() ?? "";
        Report.Error("[ServiceEdgeRequest] : GetResultDataDictionary errors from the server: " + message);

        var code = (error?.GetValueOrDefault("extensions") as Dictionary<string, object?>)?.GetValueOrDefault("code")?.ToString();
        if (GraphQLError.IsTooManyRequests(code, message))
            throw new TooManyRequestsException(message, nameof(GetResultDataDictionary));
    }
}
