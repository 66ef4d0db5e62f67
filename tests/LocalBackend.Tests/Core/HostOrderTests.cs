/*
 * Carries out the orders that a host types at the command line, and checks through the players'
 * own connections what comes of them. Order and Carries parse the words with the folder added as
 * --data, then hand the order nothing but that folder, so it has to reach the running server
 * through the stored state. Wallet calls, a room and a presence line show whether a player is let
 * in, thrown out or told. The last test replaces the server with a Database kept busy, to see that
 * an order still gets its turn.
 */
using System.Net;
using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Tests.Net;
using LocalBackend.Tests.Rooms;
using LocalBackend.Tests.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Core;

public sealed class HostOrderTests
{
    /// <summary>
    /// The steps build on one another: the same anna is locked, freed, muted, doubled in a second
    /// region, registered and deleted, so their order cannot be changed freely.
    /// </summary>
    [Fact]
    public async Task Who_runs_a_backend_locks_a_player_out_lets_him_in_again_and_helps_him_to_a_new_password_while_others_play()
    {
        var folder = Directory.CreateTempSubdirectory("vyx2-host-").FullName;
        await using (var server = await LocalBackendServer.StartAsync(new LocalBackendOptions { DataFolder = folder }))
        {
            using var anna = await PlayerClient.Guest(server, "anna");
            Assert.Equal((false, "Nobody in the game is called berta. Use the name of the avatar."), Order("--lock", "berta"));

            await using var room = await GameSocket.Open((string)(await Visitor.Reserve(server, anna, "basic_plaza")).Json["hostUrl"]!);
            // Each message is followed by its expected reply, so anna is surely in the room before
            // the lock that has to throw her out.
            await room.Send("1007", new { profileId = anna.ProfileId, accessToken = anna.AccessToken });
            room.Expect("2007");
            await room.Send("1000");
            room.Expect("2000");

            Assert.Equal((true, "GB|anna cannot play for 30 min."), Order("--lock", "anna", "--minutes", "30"));
            // A mute is refused during the lock. The missing --minutes is not the reason, for the
            // same form succeeds with US|anna below.
            Assert.False(Order("--mute", "anna").IsDone);
            Assert.Equal(401, await Balance(anna));
            var isOut = room.Disconnected;
            // Calls go on during the wait, so the test does not depend on an idle server noticing
            // the lock.
            while (!isOut.IsCompleted)
            {
                await Task.Delay(50);
                await Balance(anna);
            }

            // Already complete here; awaiting it brings out an exception if the connection ended
            // with one.
            await isOut;
            var locked = (await anna.RefreshGrant()).Json;
            // Some moments have passed since the order, so a little less than 30 minutes is left
            // and is still told as 30.
            Assert.Equal(("lockforminutes", 30), ((string?)locked["lockReason"], (int)locked["minutesRemaining"]!));

            // Neither the capital nor the accent matters when a name is looked up.
            Assert.Equal((true, "GB|anna can play and write again."), Order("--free", "Ánna"));
            Assert.Equal(200, await Balance(anna));

            await using var presence = await PresenceLine.Open(server, anna, "a run");
            // The line must be open before the order is given, or the news of it could be missed.
            presence.Expect("11");
            Assert.Equal((true, "GB|anna cannot chat or write anything new for 5 min."), Order("--mute", "anna", "--minutes", "5"));
            var news = presence.Expect("100");
            Assert.Equal(("profileSanctionedEvent", "muteforminutes", 5), ((string?)news["eventName"], (string?)news["sanctionType"], (int)news["sanctionDurationMinutes"]!));
            Assert.True(Order("--free", "anna").IsDone);
            // The first element assigns the next message and the second reads it, which works
            // because tuple elements are evaluated from left to right. A null type tells that the
            // sanction has ended.
            Assert.Equal(("profileSanctionedEvent", null), ((string?)(news = presence.Expect("100"))["eventName"], (string?)news["sanctionType"]));

            // A name in letters that nobody here can type.
            using var sophia = await PlayerClient.Guest(server, "Ѕорһіа");
            // The stored name looks like Sophia but has other letters; the Latin spelling finds
            // it, and the answer gives it as stored.
            Assert.Equal((true, "GB|Ѕорһіа can play and write again."), Order("--free", "Sophia"));

            await anna.SignUp("anna", "secret", region: "US");
            // From here on anna fits both GB|anna and US|anna, so the order needs the region.
            Assert.Equal((false, true), (Order("--mute", "anna").IsDone, Order("--mute", "US|anna").IsDone));
            // The options may come in either order.
            Assert.Equal((true, "US|anna cannot play for 100000 min."), Order("--minutes", "100000", "--lock", "US|anna"));

            Assert.Equal((false, "GB|anna is a guest and has no password."), Order("--password", "GB|anna"));
            await Visitor.Register(server, anna, "anna");
            using var browser = new HttpClient();
            await ChoosePassword("first2026");
            // Who knew her password has deleted her account.
            await anna.LogIn("GB|anna", "first2026");
            // Only the login is asked to go; a new password can still be offered for it
            // afterwards.
            await anna.Query("edgelogins", "mutation DeleteLoginProfile($loginId: String!) {}", new JObject { ["loginId"] = anna.LoginId, ["profileId"] = anna.ProfileId });
            await ChoosePassword("second2026");
            // The attempt without takesBack must come first: once the second has taken the account
            // back, the first would no longer be refused.
            Assert.Equal((400, 200), ((await anna.PasswordGrant("GB|anna", "second2026")).Status, (await anna.PasswordGrant("GB|anna", "second2026", takesBack: true)).Status));

            // No offer is made for a name that fits two players or for one that fits nobody.
            Assert.Equal((null, null), (server.OfferPassword("anna"), server.OfferPassword("berta")));
            Assert.Contains("Choose", await browser.GetStringAsync(server.OfferPassword("GB|anna")));

            // The folder belongs to the running server, so a second start on it has to fail.
            var second = await Assert.ThrowsAsync<IOException>(() => LocalBackendServer.StartAsync(new LocalBackendOptions { DataFolder = folder }));
            Assert.Contains("Another backend runs with this state", second.Message);
        }

        Directory.Delete(folder, recursive: true);

        // Follows the offer as the player would: the answer ends with an address, which is cut out
        // from "http" on, and the form sends the password twice. When the order is refused,
        // nothing is posted.
        async Task ChoosePassword(string password)
        {
            var (isOffered, offer) = Order("--password", "GB|anna");
            using var browser = new HttpClient();
            using var form = new FormUrlEncodedContent(new Dictionary<string, string> { ["password"] = password, ["repeated"] = password });
            Assert.True(isOffered && (await browser.PostAsync(offer[offer.IndexOf("http", StringComparison.Ordinal)..], form)).IsSuccessStatusCode);
        }

        (bool IsDone, string Answer) Order(params string[] words)
        {
            Assert.True(CommandLine.TryParse([.. words, "--data", folder], out _, out var order, out _));
            return order!.CarryOut(folder);
        }

        static async Task<int> Balance(PlayerClient player) => (await player.Get("profilewallet", $"/v1{player.Game}/balance")).Status;
    }

    [Fact]
    public async Task What_is_kept_of_a_child_comes_without_secrets_and_what_others_wrote_and_a_guest_is_deleted_without_her_computer()
    {
        var folder = Directory.CreateTempSubdirectory("vyx2-host-").FullName;
        await using (var server = await LocalBackendServer.StartAsync(new LocalBackendOptions { DataFolder = folder }))
        {
            using var anna = await PlayerClient.Registered(server, "anna");
            using var benny = await PlayerClient.Guest(server, "benny");
            // The first id is the sender's, so this text is anna's own and belongs in her export,
            // while benny's reply below does not.
            server.Control.AddMessages(anna.ProfileId, benny.ProfileId, "I like your hat");
            server.Control.AddMessages(benny.ProfileId, anna.ProfileId, "It was my sister's");
            server.Control.AddCreation(anna.ProfileId, "ArtBooks", "My island", [1, 2, 3]);
            server.Control.Block(benny.ProfileId, anna.ProfileId);

            Assert.True(Carries("--export", "anna"));

            // The bar in GB|anna becomes a space, since Windows allows no bar in a folder name.
            var export = Path.Combine(folder, "exports", "GB anna");
            // Decoded first, because a hash with a plus sign could be written differently in HTML
            // and slip past the check for secrets.
            var page = WebUtility.HtmlDecode(await File.ReadAllTextAsync(Path.Combine(export, "all.html")));
            Assert.All(["conversation: benny · text: I like your hat", "title: My island", "year of birth"], kept => Assert.Contains(kept, page));
            // The work is recognised by its bytes, as the test knows only how its file name
            // begins.
            Assert.Contains(Directory.GetFiles(export, "ArtBooks *"), work => File.ReadAllBytes(work) is [1, 2, 3]);
            Assert.All(["sister", "blocks", .. Secrets()], hidden => Assert.DoesNotContain(hidden, page));

            Assert.True(Carries("--delete", "benny"));
            // Benny's token stops working at once, while anna's goes on.
            Assert.Equal((401, 200), ((await benny.Get("profilewallet", $"/v1{benny.Game}/balance")).Status, (await anna.Get("profilewallet", $"/v1{anna.Game}/balance")).Status));
        }

        Directory.Delete(folder, recursive: true);

        bool Carries(string what, string name) => CommandLine.TryParse([what, name, "--data", folder], out _, out var order, out _) && order!.CarryOut(folder).IsDone;

        List<string> Secrets()
        {
            // Reads the real hashes over a further connection to the state that the server is
            // using, so the check does not depend on how they look.
            using var connection = new StateFile(Path.Combine(folder, LocalBackendServer.StateFile), new BackendClock(), keptCopies: 0).OpenAnother();
            using var transaction = connection.BeginTransaction();
            return new Transaction(new Commands(connection), transaction).All($"select password_hash from logins union select hash from refresh_tokens", row => row.GetString(0));
        }
    }

    [Fact]
    public async Task A_player_is_locked_out_while_one_call_follows_the_other()
    {
        var folder = Directory.CreateTempSubdirectory("vyx2-host-").FullName;
        // Runs only to create the state with anna in it, and has ended before the database below
        // opens the file.
        await using (var server = await LocalBackendServer.StartAsync(new LocalBackendOptions { DataFolder = folder }))
        {
            using var anna = await PlayerClient.Guest(server, "anna");
        }

        using (var database = new Database(Path.Combine(folder, LocalBackendServer.StateFile), new BackendClock()))
        {
            using var end = new CancellationTokenSource();
            // Three loops hold the database for 50 ms per call. While one works the others already
            // wait, so the state is hardly ever idle.
            var busy = Enumerable.Range(0, 3).Select(_ => Task.Run(async () =>
            {
                while (!end.IsCancellationRequested)
                    await database.Run("somewhere", "", _ => Thread.CurrentThread.Join(50));
            })).ToList();
            var order = Task.Run(() => SanctionOrder.Lock("anna").CarryOut(folder));
            while (!order.IsCompleted)
            {
                await Task.Delay(TimeSpan.FromSeconds(1));
                // Called about once a second while the loops go on, so the order has to get
                // through without their stopping.
                database.MakeWay();
            }

            Assert.True((await order).IsDone);
            // The loops end before the database is disposed, or they would call a closed one.
            await end.CancelAsync();
            await Task.WhenAll(busy);
        }

        Directory.Delete(folder, recursive: true);
    }
}
