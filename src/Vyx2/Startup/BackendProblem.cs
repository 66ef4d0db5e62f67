using System.Net;
using System.Net.Sockets;
using Zephra.Net;

namespace Vyx2.Startup;

/// <summary>Finds out why the game cannot start with its backend.</summary>
public static class BackendProblem
{
    private const string NobodyAnswers = "VYX2_START_NOBODY_ANSWERS";

    /// <summary>Over https, an answer takes up to four ways there and back, each of some seconds on a slow line.</summary>
    private const double Patience = 15;

    /// <summary>Asks the backend for its services once more. Gives null if it names them, or if the reason is not known.</summary>
    public static async Task<StartProblem?> Find()
    {
        var text = await FindText();
        return text is null ? null : new StartProblem(text, StorageProblem.Shorten(new Uri(BackendAddress.Value).Authority));
    }

    private static async Task<string?> FindText()
    {
        var answer = HttpRequest.Create(new HttpRequestData { Url = DiscoveryService.GetDiscoveryUrl(DiscoveryRegion.EU) ?? "" }).SendAsync(CancellationToken.None);
        if (await Task.WhenAny(answer, App.Loop.RealSeconds(Patience)) == answer)
            return Explain(await answer);

        // A machine that is off or asleep refuses nothing. The game's own backend is there, but busy.
        return PlayPlace.Current.Host is not null && await KnowsName() ? NobodyAnswers : null;
    }

    private static string? Explain(HttpResponseData? answer) => answer switch
    {
        { Problem: ConnectionProblem.UnknownName } => "VYX2_START_UNKNOWN_NAME",
        { Problem: ConnectionProblem.Untrusted } => "VYX2_START_UNTRUSTED",

        // A web server in front of a backend that has ended gives such an answer.
        { Problem: ConnectionProblem.NobodyListens } or { StatusCode: 502 or 503 } => NobodyAnswers,
        { StatusCode: 404 } => "VYX2_START_NO_GAME",
        HttpResponseDataText { Success: true, Text: var text } when JsonText.ReadObject(text)?.ContainsKey("Services") != true => "VYX2_START_NO_GAME",
        _ => null,
    };

    /// <summary>Whether the backend's name leads to a machine. Where the player's own connection is the problem, nobody says so.</summary>
    private static async Task<bool> KnowsName()
    {
        try
        {
            using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(Patience));
            await Dns.GetHostAddressesAsync(new Uri(BackendAddress.Value).DnsSafeHost, patience.Token);
            return true;
        }
        catch (Exception e) when (e is SocketException or OperationCanceledException)
        {
            return false;
        }
    }
}
