using System.Globalization;
using System.Net;
using Microsoft.AspNetCore.Connections;

namespace LocalBackend.Net;

/// <summary>Keeps away who is on the same computer, but neither a game nor a page of the backend's own.</summary>
internal static class Doorkeeper
{
    private static readonly PathString[] PagesWithForms = ["/payments", "/maillink"];

    /// <summary>
    /// Whether a request may be answered. Browsers name the page that has sent it, and games never do. A strange page can also take a name of its own for
    /// this computer, to be allowed to read the answers; only a group's backend has other names than the two that all know.
    /// </summary>
    public static bool LetsIn(HttpRequest request, bool isForGroup) =>
        (request.Headers.Origin.Count == 0 || PagesWithForms.Any(page => request.Path.StartsWithSegments(page)))
        && (isForGroup || request.Host.Host is "127.0.0.1" or "localhost");

    /// <summary>
    /// Whether another account of this computer has opened a connection. It could else use the secret addresses of pages, which all accounts of a Linux
    /// computer can read in its list of programs. Elsewhere this is never said, nor where the system does not tell.
    /// </summary>
    public static bool IsOfOtherAccount(ConnectionContext connection)
    {
        if (!OperatingSystem.IsLinux() || connection is not { LocalEndPoint: IPEndPoint here, RemoteEndPoint: IPEndPoint there })
            return false;

        // Each line has the own end, the other end, the state and, as the eighth value, the account. Programs often reach the old kind of address by the new one.
        var (own, other) = (Written(there), Written(here));
        var caller = new[] { "/proc/net/tcp", "/proc/net/tcp6" }.Where(File.Exists).SelectMany(File.ReadLines)
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .FirstOrDefault(values => values[1].EndsWith(own, StringComparison.Ordinal) && values[2].EndsWith(other, StringComparison.Ordinal));
        return caller is not null && (caller[3] != "01" || (caller[7] != "0" && caller[7] != OwnAccount()));
    }

    private static string Written(IPEndPoint end) =>
        string.Create(CultureInfo.InvariantCulture, $"{BitConverter.ToUInt32(end.Address.MapToIPv4().GetAddressBytes()):X8}:{end.Port:X4}");

    private static string OwnAccount() => File.ReadLines("/proc/self/status").First(line => line.StartsWith("Uid:", StringComparison.Ordinal)).Split('\t')[2];
}
