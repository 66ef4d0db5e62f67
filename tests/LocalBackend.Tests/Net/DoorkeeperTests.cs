/*
 * Checks whom the backend turns away before a request reaches its service: web pages of other
 * origins, unknown host names and other accounts of the same computer. The first test forges the
 * Host and Origin headers, the second connects as another user through a child process. Both
 * compare a server for one player with one for a group.
 */
using System.Diagnostics;
using System.Net;

namespace LocalBackend.Tests.Net;

public sealed class DoorkeeperTests
{
    /// <summary>
    /// A null origin sends no Origin header, while "null" sends that very word, which only the two
    /// form addresses are tested with.
    /// </summary>
    [Theory]
    [InlineData("POST", "/edgelogins/graphql", "127.0.0.1", "http://127.0.0.1", false, false)]
    [InlineData("GET", "/presence/socket.io/?EIO=3&transport=websocket", "localhost", "https://evil.example", false, false)]
    [InlineData("POST", "/edgelogins/graphql", "127.0.0.1", "https://evil.example", true, false)]
    [InlineData("GET", "/hc/en-us", "evil.example", null, false, false)]
    [InlineData("GET", "/hc/en-us", "play.example", null, true, true)]
    [InlineData("GET", "/hc/en-us", "localhost", null, false, true)]
    [InlineData("POST", "/maillink?token=x", "127.0.0.1", "null", false, true)]
    [InlineData("POST", "/payments/order?key=x", "play.example", "null", true, true)]
    public async Task No_web_page_speaks_to_a_backend_but_its_own_forms(string method, string path, string host, string? origin, bool isForGroup, bool isAnswered)
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new() { IsForGroup = isForGroup } });
        using var browser = new HttpClient();
        // The connection goes to the server's real address; only the header claims another host.
        using var request = new HttpRequestMessage(new(method), server.Address + path) { Headers = { Host = $"{host}:7700" } };
        if (origin is not null)
            request.Headers.Add("Origin", origin);

        // Only 403 counts as turned away, so an error such as 404 still passes as answered.
        Assert.Equal(isAnswered, (await browser.SendAsync(request)).StatusCode != HttpStatusCode.Forbidden);
    }

    /// <summary>Only who may do everything on this computer can try this.</summary>
    [Fact]
    public async Task Another_account_of_the_computer_gets_no_answer()
    {
        // Elsewhere the test passes without checking anything.
        if (!OperatingSystem.IsLinux() || Environment.UserName != "root" || !File.Exists("/usr/bin/setpriv"))
            return;

        await using var own = await LocalBackendServer.StartAsync();
        await using var group = await LocalBackendServer.StartAsync(new() { Settings = new() { IsForGroup = true } });

        // Account 0 is the one running the server, 65534 is a different one.
        Assert.Equal((true, false, true), (await Answers(own, "0"), await Answers(own, "65534"), await Answers(group, "65534")));
    }

    private static async Task<bool> Answers(LocalBackendServer server, string account)
    {
        // Bash opens the connection itself, and $0 is the port, the first argument after the
        // script.
        const string Ask = "exec 3<>/dev/tcp/127.0.0.1/$0; printf 'GET /hc/en-us HTTP/1.1\\r\\nHost: localhost\\r\\nConnection: close\\r\\n\\r\\n' >&3; head -1 <&3";
        using var other = Process.Start(new ProcessStartInfo("/usr/bin/setpriv", ["--reuid", account, "--clear-groups", "bash", "-c", Ask, $"{new Uri(server.Address).Port}"])
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        })!;
        var answer = await other.StandardOutput.ReadToEndAsync();
        await other.WaitForExitAsync();
        return answer.Contains("200 OK", StringComparison.Ordinal);
    }
}
