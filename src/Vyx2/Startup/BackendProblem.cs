using Zephra.Net;

namespace Vyx2.Startup;

/// <summary>Finds out why the game cannot start with its backend.</summary>
public static class BackendProblem
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);

    /// <summary>Asks the backend for its services once more. Gives null if it names them, or if the reason is not known.</summary>
    public static async Task<StartProblem?> Find()
    {
        try
        {
            using var patience = new CancellationTokenSource(Patience);
            var answer = await HttpRequest.Create(new HttpRequestData { Url = DiscoveryService.GetDiscoveryUrl(DiscoveryRegion.EU) ?? "" }).SendAsync(patience.Token);
            return Explain(answer) is { } text ? new StartProblem(text, StorageProblem.Shorten(new Uri(BackendAddress.Value).Authority)) : null;
        }
        catch (OperationCanceledException)
        {
            return null;
        }
    }

    private static string? Explain(HttpResponseData? answer) => answer switch
    {
        { Problem: ConnectionProblem.UnknownName } => "VYX2_START_UNKNOWN_NAME",
        { Problem: ConnectionProblem.Untrusted } => "VYX2_START_UNTRUSTED",

        // A web server in front of a backend that has ended gives such an answer.
        { Problem: ConnectionProblem.NobodyListens } or { StatusCode: 502 or 503 } => "VYX2_START_NOBODY_ANSWERS",
        { StatusCode: 404 } => "VYX2_START_NO_GAME",
        HttpResponseDataText { Success: true, Text: var text } when JsonText.ReadObject(text)?.ContainsKey("Services") != true => "VYX2_START_NO_GAME",
        _ => null,
    };
}
