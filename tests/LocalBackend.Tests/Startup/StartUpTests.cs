/*
 * Checks what the backend offers to a game that has not signed in: discovery, configuration,
 * remote settings, the suggested country and the collectors of reports. Most tests start a server
 * of their own and speak to it over HTTP, and server.Control shows what it has recorded. Two tests
 * set IsForGroup, which changes what is suggested and what is kept. The rule that picks a country
 * is tested without a server.
 */
using System.Globalization;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using LocalBackend.Account;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Startup;

public sealed class StartUpTests
{
    [Fact]
    public async Task Everything_that_the_start_of_the_game_reads_is_there_before_anybody_signs_in()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Connect(server);
        using var http = new HttpClient();

        var document = JObject.Parse(await http.GetStringAsync($"{server.Address}/discovery/us.json"));
        // Ids have to be unique and in lower case.
        var ids = document["Services"]!.Select(service => (string)service["Id"]!).ToArray();
        Assert.Equal(ids.Length, ids.Distinct().Count());
        Assert.All(ids, id => Assert.Equal(id.ToLowerInvariant(), id));

        // The text file holds only the name of the folder in which the current configuration lies,
        // so it has to be read first.
        var folder = (await client.Get("zephra-resources", "/configs/latest.txt?v=1")).Text;
        var configuration = Decrypt(server.Settings, (await client.Get("zephra-resources", $"/configs/{folder}/config.bytes")).Text);
        // Single also fails if the setting is missing or there twice.
        Assert.False((bool)configuration["CoreConfig"]!.Single(setting => (string?)setting["Id"] == "recaptcha_flag")["Value"]!);

        // The settings are given only for a token that the visitors call has handed out, so the
        // order matters. A guessed token gets 401 below.
        var remote = JObject.Parse(await Settings((string)(await client.Post("remoteconfiguration", "/environments/local/visitors", new JObject())).Json["token"]!));
        Assert.True((bool)remote["show_vip_tab"]! && (bool)remote["walking_pet_feature"]!);

        Assert.False((bool)(await client.Get("client", "/maintenance.json")).Json["maintenanceMode"]!);
        Assert.Equal(1, (int)(await client.Get("client", "/android_version.json")).Json["minimumVersion"]!);
        Assert.NotEmpty((string)(await client.Get("geoip", "/country")).Json["SuggestedCountry"]!);
        Assert.Equal(server.Settings.GameId, (string?)(await client.Get("gamemetadata", "/v1/games/")).Json[0]!["id"]);
        // GetStringAsync throws on any status that is not a success, so the refusal is read from
        // the exception.
        Assert.Equal(HttpStatusCode.Unauthorized, (await Assert.ThrowsAsync<HttpRequestException>(() => Settings("guessed"))).StatusCode);
        Assert.Equal(404, (await client.Post("remoteconfiguration", "/environments/other/visitors", new JObject())).Status);
        Assert.Empty(server.Control.UnexpectedFailures);

        Task<string> Settings(string token)
        {
            // Default headers add up: without the removal the second call would send the first
            // token along with its own. Removing a header that is not there does no harm.
            http.DefaultRequestHeaders.Remove("Visitor-Token");
            http.DefaultRequestHeaders.Add("Visitor-Token", token);
            return http.GetStringAsync($"{server.Address}/remoteconfiguration/environments/local/settings");
        }
    }

    [Theory]
    [InlineData("127.0.0.1", "", true)]
    [InlineData("localhost", "", true)]
    [InlineData("play.example", "", false)]
    [InlineData("127.0.0.1", "X-Forwarded-For", false)]
    [InlineData("127.0.0.1", "X-Forwarded-Proto", false)]
    [InlineData("127.0.0.1", "Via", false)]
    public async Task Only_games_on_this_machine_get_its_country_suggested(string host, string header, bool isSuggested)
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new() { IsForGroup = true } });
        // Each request goes to the same server address, and only the Host header claims another
        // name.
        using var http = new HttpClient { DefaultRequestHeaders = { Host = $"{host}:7700" } };
        // HttpClient checks the form of Via, which needs a protocol version and a name, so "https"
        // would be rejected there. For the other two the mere presence of the header is what
        // counts.
        if (header.Length > 0)
            http.DefaultRequestHeaders.Add(header, header == "Via" ? "1.1 proxy" : "https");

        var answer = JObject.Parse(await http.GetStringAsync($"{server.Address}/geoip/country"));

        // The location is given in each case; only the suggestion is held back.
        Assert.NotEmpty((string)answer["Location"]!);
        Assert.Equal(isSuggested, answer.ContainsKey("SuggestedCountry"));
    }

    /// <summary>
    /// Danish texts decide against German formats, but with en-US texts the Danish formats do.
    /// Where both are Swedish, the formats tell the country: sv-SE with sv-FI gives FI.
    /// </summary>
    [Theory]
    [InlineData("da-DK", "de-DE", "DK")]
    [InlineData("en-US", "da-DK", "DK")]
    [InlineData("ja-JP", "de-DE", "DE")]
    [InlineData("sv-SE", "sv-FI", "FI")]
    [InlineData("", "", "US")]
    public void A_machine_suggests_the_country_whose_language_its_player_reads(string texts, string formats, string country) =>
        Assert.Equal(country, GeoIp.Suggest(CultureInfo.GetCultureInfo(texts), CultureInfo.GetCultureInfo(formats)));

    [Fact]
    public async Task Others_on_the_machine_cannot_read_the_state()
    {
        // Windows has no Unix file modes, and reading one there throws.
        if (OperatingSystem.IsWindows())
            return;

        await using var server = await LocalBackendServer.StartAsync();
        var files = Directory.GetFiles(server.DataFolder);
        // Guards against a loop over an empty folder, which would pass without checking anything.
        Assert.True(files.Length > 1);
        // The file stands on both sides so that a failure names it. The mode has to be exactly
        // reading and writing for the owner.
        foreach (var file in files)
            Assert.Equal((file, UnixFileMode.UserRead | UnixFileMode.UserWrite), (file, File.GetUnixFileMode(file)));
    }

    [Fact]
    public async Task Reports_are_kept_as_evidence()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Connect(server);

        await client.Post("analytics", "/v1/quillfen/anon/events/user-path-event", new JObject { ["name"] = "login" });
        await client.Post("logcollector", "/tag/Zephra,game", new JObject { ["level"] = "ERROR" });
        await client.Post("quillfen_analytics_collector", ":443/com.example/tp2", new JObject { ["focus"] = true });

        // The subject is the telling end of the path, so ":443/com.example/tp2" becomes
        // "com.example/tp2". The reports come in the order in which they were posted.
        Assert.Equal(["user-path-event", "Zephra,game", "com.example/tp2"], server.Control.Reports.Select(report => report.Subject));
        Assert.Contains("ERROR", server.Control.Reports.ElementAt(1).Body);
    }

    [Fact]
    public async Task What_the_games_of_a_group_report_is_not_kept()
    {
        await using var server = await LocalBackendServer.StartAsync(new LocalBackendOptions { Settings = new() { IsForGroup = true } });
        using var client = await PlayerClient.Connect(server);

        // The same report is kept in the test above, so its absence here is due to IsForGroup.
        await client.Post("logcollector", "/tag/Zephra,game", new JObject { ["level"] = "ERROR" });

        Assert.Empty(server.Control.Reports);
    }

    /// <summary>
    /// Key, vector and text are all Base64. With a key or vector that does not fit, the decryption
    /// or the parsing fails, so this also proves that the settings match what is served.
    /// </summary>
    private static JObject Decrypt(BackendSettings settings, string text)
    {
        using var aes = Aes.Create();
        aes.Key = Convert.FromBase64String(settings.ConfigurationKey);
        return JObject.Parse(Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(text), Convert.FromBase64String(settings.ConfigurationVector))));
    }
}
