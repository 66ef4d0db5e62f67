/*
 * Checks rules that hold across the backend's services: limits on memory, disk and waiting time,
 * the status of bad calls, repeated calls, proxy addresses and the clock. Most tests start a
 * server of their own and speak to it through PlayerClient, then look at server.Control or the
 * data folder to see what was left behind. Two tests need no server and call SentJson and Faults
 * directly. Where time matters, the server's clock is moved forward instead of waiting.
 */
using System.Globalization;
using System.Net.Sockets;
using System.Text;
using LocalBackend.Net;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Net;

public sealed class CommonRulesTests
{
    [Fact]
    public async Task Reports_of_strangers_do_not_fill_the_memory()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var stranger = await PlayerClient.Connect(server);

        for (var i = 0; i < 400; i++)
            Assert.Equal(204, (await stranger.Send(HttpMethod.Post, "logcollector", $"/tag/{i}", PlayerClient.Json(new string('x', 30_000)))).Status);

        // All 400 reports together would be 12,000,000 characters, more than the upper bound, so
        // some must have been dropped. The lower bound shows that a good part is still kept.
        Assert.InRange(server.Control.Reports.Sum(report => report.Body.Length), 1_000_000, 10_000_000);
        // The newest report must survive, so room is made at the expense of others.
        Assert.Equal("399", server.Control.Reports.Last().Subject);
    }

    [Fact]
    public async Task Nobody_waits_for_the_rest_of_an_upload_of_a_stranger()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");
        // A bare TCP connection can announce 8,000,000 bytes and then send only a few.
        using var line = new TcpClient("127.0.0.1", new Uri(server.Address).Port);
        using var answer = new StreamReader(line.GetStream());

        await line.GetStream().WriteAsync(Encoding.ASCII.GetBytes(
            $"POST /profilegeneratedcontent/v2{anna.Game}/content HTTP/1.1\r\nHost: localhost\r\nContent-Length: 8000000\r\n\r\nthe first few bytes"));

        // The request carries no authorization, so the 401 must arrive while the body is still
        // incomplete. The time limit turns a server that waits for the rest into a failed test
        // instead of a hanging one.
        Assert.Equal("HTTP/1.1 401 Unauthorized", await answer.ReadLineAsync().WaitAsync(TimeSpan.FromSeconds(20)));
    }

    [Fact]
    public async Task A_body_that_comes_to_a_stop_is_not_kept()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var line = new TcpClient("127.0.0.1", new Uri(server.Address).Port);
        using var answer = new StreamReader(line.GetStream());

        // 1,000 of the announced 32,000 bytes never come. The announced size stays below the
        // 40,000 characters that this service refuses with 413 in another test, so the standstill
        // decides the answer.
        await line.GetStream().WriteAsync(Encoding.ASCII.GetBytes(
            $"POST /edgelogins/graphql HTTP/1.1\r\nHost: localhost\r\nContent-Length: 32000\r\n\r\n{new string('x', 31_000)}"));

        Assert.Equal("HTTP/1.1 408 Request Timeout", await answer.ReadLineAsync().WaitAsync(TimeSpan.FromSeconds(30)));
    }

    [Fact]
    public async Task Words_for_the_makers_of_the_game_do_not_fill_the_disk()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");
        var before = Size();

        for (var i = 0; i < 20; i++)
            Assert.Equal(204, await Write(i));

        // The first 20 ideas use up the allowance. Repeating number 7 is still accepted, while
        // number 20, the twenty-first different one, gets 429.
        Assert.Equal((204, 429), (await Write(7), await Write(20)));
        // Each message carries 200,000 characters of filler, 4,000,000 over 20 messages, so the
        // filler cannot have been stored as it came.
        Assert.InRange(Size() - before, 0, 1_000_000);
        // A day later the idea that was just refused is accepted. The grant is renewed after the
        // jump, so that its age does not decide the status.
        server.Control.AdvanceClock(TimeSpan.FromDays(1));
        await anna.RefreshGrant();
        Assert.Equal(204, await Write(20));

        // Counts each file below the data folder, so side files of the database are included.
        long Size() => new DirectoryInfo(server.DataFolder).GetFiles("*", SearchOption.AllDirectories).Sum(file => file.Length);

        async Task<int> Write(int number) => (await anna.Post("gamefeedback", $"/v1/games/{server.Settings.GameId}/profiles/{anna.ProfileId}/feedback/34da1", new JObject
        {
            ["data"] = new JObject { ["message"] = $"Idea {number}", ["version"] = "1.0", ["level"] = new string('x', 100_000), ["more"] = new JArray(new string('x', 100_000)) },
        })).Status;
    }

    [Fact]
    public async Task Each_kind_of_bad_call_gets_its_own_answer_and_none_a_stack_trace()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");
        using var berta = await PlayerClient.Guest(server, "berta");
        using var stranger = await PlayerClient.Connect(server);
        var exchange = $"/v1/wallet{anna.Game}/exchange";

        // Each call starts while the array is being built, so they overlap and no case may rely on
        // an earlier one having finished. Some cases mark a border: 200 profile ids in one path
        // are accepted and 201 refused. Others differ by caller: berta gets 403 for anna's data
        // where a stranger without a login gets 401.
        var cases = new (int Status, Task<Answer> Answer)[]
        {
            (401, stranger.Get("profilewallet", $"/v1{anna.Game}/balance")),
            (401, stranger.Ask("edgeprofile", "query GetProfile", [])),
            (403, berta.Get("profilewallet", $"/v1{anna.Game}/balance")),
            (403, berta.Post("profilewallet", exchange, new JObject { ["fromCurrency"] = "hard", ["toCurrency"] = "soft", ["purchasedAmount"] = 50 })),
            (403, berta.Put("profileattributes", $"/v1{anna.Game}/attributes", new JObject())),
            (403, berta.Get("profileidentity", $"/v1/logins/{anna.LoginId}/profiles")),
            (403, berta.Ask("edgeprofile", "query GetProfile", new JObject { ["profileId"] = anna.ProfileId })),
            (400, anna.Send(HttpMethod.Post, "profilewallet", exchange, PlayerClient.Json("{ \"fromCurrency\": "))),
            (400, anna.Send(HttpMethod.Post, "profilewallet", exchange, PlayerClient.Json("[]"))),
            (400, anna.Send(HttpMethod.Post, "profilewallet", exchange, PlayerClient.Json(new string('[', 5000)))),
            (400, anna.Send(HttpMethod.Post, "profilewallet", exchange, PlayerClient.Json("""{ "fromCurrency": "hard", "toCurrency": "soft", "purchasedAmount": 99999999999999999999 }"""))),
            (400, anna.Send(HttpMethod.Post, "federationgateway", "/graphql", PlayerClient.Json("""{ "id": "PrivacyUpdateYearOfBirth", "variables": { "yob": 99999999999999999999 } }"""))),
            (400, anna.Post("edgeprofile", "/graphql", new JObject { ["query"] = PlayerClient.TextOf("query GetProfile"), ["variables"] = "{ broken" })),
            (400, anna.Post("federationgateway", "/graphql", new JObject { ["id"] = "PrivacyUpdateYearOfBirth", ["variables"] = new JObject { ["yob"] = "x" } })),
            (400, anna.Put("profilecollects", $"/v3{anna.Game}/collects/claim", new JObject { ["collectTypes"] = new JArray { new JArray("daily") } })),
            (400, anna.Put("profilecollects", $"/v3{anna.Game}/collects/claim", new JObject { ["collectTypes"] = new JArray(Enumerable.Range(0, 1000)) })),
            (400, anna.Get("profilememberships", $"/v1/memberships/summary/profiles/{string.Join(',', Enumerable.Repeat('a', 201))}")),
            (200, anna.Get("profilememberships", $"/v1/memberships/summary/profiles/{string.Join(',', Enumerable.Repeat('a', 200))}")),
            (400, anna.Post("edgeprofile", "/graphql", new JObject { ["query"] = "query GetProfile {" })),
            (400, anna.Post("edgeprofile", "/graphql", new JObject { ["query"] = "query GetProfile " + string.Concat(Enumerable.Repeat("{ a ", 20_000)) })),
            (400, anna.Ask("edgerelationships", "query GetProfileSearch", JObject.FromObject(
                new { region = "GB", startsWith = new string('%', 60_000), pageSize = 1, currentPage = 1 }))),
            (404, anna.Post("edgeprofile", "/graphql", new JObject { ["query"] = "query Unknown { me }" })),
            (404, anna.Get("profilewallet", $"/v1/profiles/{anna.ProfileId}/games/other/balance")),
            (404, anna.Get("profilewallet", "/v1/not/built")),
            (404, anna.Get("boss", "/anything")),
            (404, anna.Send(HttpMethod.Delete, "profilewallet", $"/v1{anna.Game}/balance")),
            (404, anna.Get("shopinventory", "/v1/shops/none/listings")),
            (413, stranger.Send(HttpMethod.Post, "edgelogins", "/graphql", PlayerClient.Json(new string(' ', 40_000)))),
            (413, anna.Send(HttpMethod.Post, "profilewallet", exchange, PlayerClient.Json(new string(' ', 1_000_000)))),
        };

        foreach (var (status, answer) in cases)
        {
            // Awaiting the same task again below gives the same answer without a second request.
            Assert.Equal(status, (await answer).Status);
            // Lines of a .NET stack trace begin with these characters.
            Assert.DoesNotContain("   at ", (await answer).Text);
        }

        // The refusals must be deliberate: a bad call that ended in an unforeseen exception would
        // show up here even if its status were right.
        Assert.Empty(server.Control.UnexpectedFailures);
    }

    [Fact]
    public void A_body_of_countless_small_pieces_does_not_fill_the_memory()
    {
        // 80,000 empty objects make only 240,001 characters of text, but far more memory once each
        // becomes an object.
        var text = $"[{string.Join(',', Enumerable.Repeat("{}", 80_000))}]";

        // The counter covers this thread only, which keeps tests running in parallel out of the
        // measurement. It works because Read is called synchronously here.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Null(SentJson.Read(text));
        // The bound leaves less than 38 bytes for each of the 80,000 pieces, so Read has to give
        // up before it has built them all.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 3_000_000);
        // Length alone must not lead to a refusal: this list has about 155,000 characters but only
        // 5,000 pieces, and has to be read.
        Assert.NotNull(SentJson.Read($"[{string.Join(',', Enumerable.Repeat("'the longest list of the game'", 5_000))}]"));
    }

    [Fact]
    public void A_failure_that_somebody_repeats_does_not_hide_everything_else_from_the_host()
    {
        var (faults, console, said) = (new Faults(), Console.Error, new StringWriter());
        // Console.Error belongs to the whole process, so the finally block puts the old writer
        // back even when something throws.
        Console.SetError(TextWriter.Synchronized(said));
        try
        {
            // Watch must return normally after each exception, or the loop would end at its first
            // round.
            for (var time = 0; time < 100; time++)
                faults.Watch("a call", () => throw new InvalidOperationException("again and again"));
            faults.Watch("another", () => throw new InvalidOperationException("something else"));
        }
        finally
        {
            Console.SetError(console);
        }

        // Split yields one part more than there are occurrences, so 2 means that each message was
        // printed exactly once, although the first failure happened 100 times.
        Assert.Equal((2, 2), (said.ToString().Split("again and again").Length, said.ToString().Split("something else").Length));
        // Only the printing is cut down: all 100 repeats and the one other failure are still
        // recorded.
        Assert.Equal(101, faults.Unexpected.Count);
    }

    [Fact]
    public async Task An_ordered_failure_happens_once_and_leaves_no_trace()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");
        var wish = new JObject { ["fromCurrency"] = "hard", ["toCurrency"] = "soft", ["purchasedAmount"] = 50 };

        // The failure is bound to the name "exchange", so the balance call that comes first must
        // neither fail nor use it up.
        server.Control.FailOnce("exchange");

        Assert.Equal(200, (await client.Get("profilewallet", $"/v1{client.Game}/balance")).Status);
        Assert.Equal(503, (await client.Post("profilewallet", $"/v1/wallet{client.Game}/exchange", wish)).Status);
        var balance = (await client.Post("profilewallet", $"/v1/wallet{client.Game}/exchange", wish)).Json;
        // One exchange leads to 550 and 7, two lead to 600 and 4, as the test of repeated calls
        // shows. These numbers therefore prove that the call answered with 503 changed nothing.
        Assert.Equal([550, 7], balance["available"]!.Select(entry => (int)entry["count"]!));
    }

    [Fact]
    public async Task Whoever_comes_through_a_proxy_is_told_addresses_that_lead_through_it()
    {
        await using var server = await LocalBackendServer.StartAsync();
        // Default headers go out with each request of this client, as a proxy would add them.
        using var http = new HttpClient { DefaultRequestHeaders = { { "X-Forwarded-Proto", "https" }, { "X-Forwarded-Host", "play.example" } } };

        var services = JObject.Parse(await http.GetStringAsync(server.Address + "/discovery/eu.json"))["Services"]!
            .ToDictionary(service => (string)service["Id"]!, service => (string)service["Endpoint"]!);

        // This endpoint is listed without a scheme, unlike the others, which must take https from
        // the forwarded header.
        Assert.Equal("play.example/presenceservice", services["presenceservice"]);
        Assert.All(services.Where(service => service.Key != "presenceservice"), service => Assert.StartsWith("https://play.example/", service.Value));

        // Anybody can write something else there, which is his own trouble.
        http.DefaultRequestHeaders.Remove("X-Forwarded-Host");
        // The old value is removed first because Add would append a second one. 99999 is above the
        // highest port, 65535, and must be passed on as text without causing an unexpected
        // failure.
        http.DefaultRequestHeaders.Add("X-Forwarded-Host", "play.example:99999");
        Assert.Contains("play.example:99999/presenceservice", await http.GetStringAsync(server.Address + "/discovery/eu.json"));
        Assert.Empty(server.Control.UnexpectedFailures);
    }

    [Fact]
    public async Task A_repeated_call_changes_nothing_again_and_its_answer_is_closed_to_others()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");
        using var berta = await PlayerClient.Guest(server, "berta");
        // Both players use the same key, so only the caller can tell their calls apart.
        anna.Key = berta.Key = "0123456789abcdef0123456789abcdef";

        Assert.Equal("550, 7", await Exchange(anna));
        Assert.Equal("550, 7", await Exchange(berta));
        await anna.LogIn("GB|anna", "secret");
        // A second exchange would give 600 and 4. The unchanged result shows that the key still
        // counts as used after anna has logged in anew.
        Assert.Equal("550, 7", await Exchange(anna));
        server.Control.AdvanceClock(TimeSpan.FromDays(2));
        await anna.RefreshGrant();
        // After two days the same key no longer holds back the call, so the exchange is carried
        // out again: 50 more of one currency and 3 less of the other.
        Assert.Equal("600, 4", await Exchange(anna));

        // The pattern also takes in files that SQLite keeps beside the database, such as a
        // write-ahead log, where fresh data may still be.
        foreach (var path in Directory.GetFiles(server.DataFolder, "backend.sqlite*"))
        {
            // The server still has these files open, hence the sharing mode. Latin1 turns each
            // byte into one character, so binary content can be searched for the token without
            // loss.
            using var file = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite), Encoding.Latin1);
            Assert.DoesNotContain(anna.RefreshToken, await file.ReadToEndAsync());
        }

        async Task<string> Exchange(PlayerClient player)
        {
            var wish = new JObject { ["fromCurrency"] = "hard", ["toCurrency"] = "soft", ["purchasedAmount"] = 50 };
            var balance = (await player.Post("profilewallet", $"/v1/wallet{player.Game}/exchange", wish)).Json;
            return string.Join(", ", balance["available"]!.Select(entry => entry["count"]));
        }
    }

    [Fact]
    public async Task Answers_that_are_kept_for_repeated_calls_do_not_fill_the_disk()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Guest(server, "anna");
        // Pays for 40 rounds of 60 stools, 2,400 in all, so that no purchase fails for lack of
        // money.
        server.Control.Grant(anna.ProfileId, "soft", 1_000_000);
        var stools = new JArray(Enumerable.Repeat(new JObject { ["id"] = "7-stool_star", ["shop"] = "7" }, 60));

        for (var i = 0; i < 40; i++)
        {
            // A new key each round makes the call a new one, so its answer is not taken from an
            // earlier round.
            anna.Key = Guid.NewGuid().ToString("N");
            Assert.Equal(200, (await anna.Post("shoppurchase", $"/v1/games/{server.Settings.GameId}/profiles/{anna.ProfileId}/items/purchase", stools)).Status);
        }

        // Without pooling, disposing of the connection really closes the file, which would
        // otherwise stay open in the pool.
        using var state = new SqliteConnection($"Data Source={Path.Combine(server.DataFolder, "backend.sqlite")};Pooling=False");
        state.Open();
        using var kept = state.CreateCommand();
        kept.CommandText = "select sum(length(answer)) from first_answers";
        // Spread over 40 calls this is 10,000 to 17,500 for each answer. An empty table would give
        // no number, and the cast would fail.
        Assert.InRange((long)kept.ExecuteScalar()!, 400_000, 700_000);
    }

    [Fact]
    public async Task Every_answer_carries_the_time_of_the_backend()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Connect(server);
        server.Control.AdvanceClock(TimeSpan.FromDays(3));

        // The statuses are not checked, because the header is required whatever the answer is.
        foreach (var path in new[] { "/maintenance.json", "/nothing" })
        {
            var date = (await client.Get("client", path)).Message.Headers.GetValues("Date").Single();
            // The clock is three days ahead, so a Date taken from the machine's own clock would
            // miss the tolerance of one minute. Both sides are compared in UTC.
            Assert.Equal(server.Control.Now.UtcDateTime, DateTime.Parse(date, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal), TimeSpan.FromMinutes(1));
        }
    }
}
