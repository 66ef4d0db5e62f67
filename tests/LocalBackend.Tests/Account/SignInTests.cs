/*
 * Checks how players get accounts, sign in, stay signed in and are kept out, mostly by requests to
 * a backend that each test starts for itself. A PlayerClient carries its access and refresh tokens
 * from call to call, so the order of sign-up, log-in and refresh matters. The server's Control
 * moves the clock, expires tokens and imposes sanctions, so locks and lifetimes of minutes or days
 * are tested without waiting. A few tests call Logins, SignInAttempts, NameLook or Passwords
 * directly, without a server. To learn whether an access token still counts, several tests ask for
 * the wallet and compare 200 with 401.
 */
using LocalBackend.Account;
using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Account;

public sealed class SignInTests
{
    /// <summary>
    /// Walks through the requests in the order of a first visit; each later step uses the name,
    /// tokens or profile that an earlier one returned.
    /// </summary>
    [Fact]
    public async Task A_guest_signs_up_signs_in_and_finds_everything_that_the_game_asks_for()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Connect(server);

        var parts = await client.Get("profileidentity", $"/v1/profiles/names/suggestions/?&gameId={server.Settings.GameId}&culture=en-GB");
        // The suggestions come as parts of a name, which make one only when joined.
        var name = string.Concat(parts.Json.Values<string>());
        var availability = await client.Get("profileidentity", $"/v1/profiles/names/availability?gameId={server.Settings.GameId}&name={name}&culture=en-GB");
        Assert.True((bool)availability.Json["isAllowed"]! && (bool)availability.Json["isAvailable"]!);

        var made = await client.SignUp(name, "secret");
        // Sign-up takes the bare name, but log-in needs the region in front, since the same name
        // may exist in another region.
        await client.LogIn($"GB|{name}", "secret");

        var claims = PlayerClient.Claims(client.AccessToken);
        Assert.Equal((string?)made["loginProfile"]!["loginId"], (string?)claims["id"]);
        Assert.Equal((string?)made["loginProfile"]!["profileId"], (string?)claims["profileId"]);
        Assert.Equal($"GB|{name}", (string?)claims["loginName"]);
        Assert.Equal($"GB|{name}", (string?)claims["name"]);
        Assert.True((bool)claims["isGuest"]!);
        Assert.NotNull(claims["created"]);

        var profile = (await client.Get("profileidentity", $"/v1/profiles/{client.ProfileId}")).Json[0]!;
        Assert.Equal(server.Settings.GameId, (string?)profile["latestLogins"]!.Last!["game"]);

        var own = (await client.Query("edgeprofile", "query GetProfile($profileId: String!, $gameId: String!) {}", new JObject { ["profileId"] = client.ProfileId }))["profile"]!;
        Assert.Equal(name, (string?)own["name"]);
        Assert.Contains(own["balance"]!["available"]!, balance => (string?)balance["currency"] == "soft" && (int)balance["count"]! > 0);

        Assert.Equal(1, (int)(await client.Get("experience", $"/v1{client.Game}/experience")).Json["experience"]!["level"]!);
        Assert.Equal(204, (await client.Get("profilemoderationsanctions", $"/v1/profiles/{client.ProfileId}/sanction?includeAlert=True")).Status);
        // The guest has saved no attributes yet, so 404 is the expected answer here and not a
        // failure.
        Assert.Equal(404, (await client.Get("profileattributes", $"/v1{client.Game}/attributes")).Status);
        Assert.NotEmpty((await client.Get("offers", $"/v2/payment-offer/GB/vyx2/Web/{client.ProfileId}/NotSet?country=gb&isvip=False")).Json["Offers"]!);
        Assert.Empty((await client.Get("quests", $"/v2/metadata/seasonalquests/{server.Settings.GameId}")).Json["base"]!);
        // This comes last so that it covers the requests above: a failure inside the server counts
        // even if the answer looked right.
        Assert.Empty(server.Control.UnexpectedFailures);
    }

    /// <summary>
    /// Both requests carry the same query text, so only the filter variable can tell the server
    /// which lists are wanted.
    /// </summary>
    [Fact]
    public async Task The_two_queries_that_share_a_name_each_get_their_own_lists()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");

        var all = await client.Query("edgerelationships", "query GetAllRelationships", []);
        var filtered = await client.Query("edgerelationships", "query GetAllRelationships", new JObject { ["filter"] = "label:bestFriends" });

        Assert.NotNull(all["blocked"]!["nodes"]);
        // The filtered answer leaves out the blocked list altogether; an empty list would fail
        // here.
        Assert.Null(filtered["blocked"]);
        Assert.NotNull(filtered["labelRequestsIn"]!["nodes"]);
    }

    [Fact]
    public async Task An_expired_token_is_refused_until_it_is_refreshed()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");

        // Two hours outlast the access token but not the refresh token, so the refresh below still
        // works.
        server.Control.AdvanceClock(TimeSpan.FromHours(2));
        Assert.Equal(401, (await Balance(client)).Status);
        await client.RefreshGrant();
        Assert.Equal(200, (await Balance(client)).Status);

        // This ends the access token without moving the clock, and the refresh token stays good.
        server.Control.ExpireTokens(client.ProfileId);
        Assert.Equal(401, (await Balance(client)).Status);

        // Two calls that find an expired token renew it at the same time with the same refresh token.
        var old = client.RefreshToken;
        // Neither call may use up the token for the other: both must get 200, whichever is served
        // first.
        Assert.All(await Task.WhenAll(client.RefreshGrant(old), client.RefreshGrant(old)), answer => Assert.Equal(200, answer.Status));
        Assert.Equal(200, (await Balance(client)).Status);

        // After 400 days the refresh token has run out as well, and only a new log-in would help.
        server.Control.AdvanceClock(TimeSpan.FromDays(400));
        Assert.Equal("invalid_grant", (string?)(await client.RefreshGrant()).Json["error"]);
    }

    /// <summary>
    /// Sets one session that is refreshed every evening against one that is never touched again,
    /// while 20 further log-ins pile up sessions for the same player.
    /// </summary>
    [Fact]
    public async Task Only_the_sessions_that_were_used_last_go_on()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");
        // The used token is the one from the guest's sign-in and stays the same string throughout,
        // although each refresh and log-in changes what the client holds.
        var (used, unused) = (client.RefreshToken, (string?)null);

        for (var evening = 0; evening < 20; evening++)
        {
            server.Control.AdvanceClock(TimeSpan.FromDays(1));
            Assert.Equal(200, (await client.RefreshGrant(used)).Status);
            await client.LogIn("GB|anna", "secret");
            // Only the first evening's log-in is kept here; 19 newer ones follow it by the end of
            // the loop.
            unused ??= client.RefreshToken;
        }

        // The older session survives because it was refreshed each day, while the younger one,
        // left idle, has given way to later log-ins.
        Assert.Equal((200, 400), ((await client.RefreshGrant(used)).Status, (await client.RefreshGrant(unused)).Status));
    }

    [Fact]
    public async Task A_second_start_finds_the_player_as_the_first_one_left_him()
    {
        var folder = Directory.CreateTempSubdirectory("vyx2-backend-test-").FullName;
        try
        {
            // Both starts share these options and so the same folder, which is all that carries
            // over between them.
            var options = new LocalBackendOptions { DataFolder = folder };
            string accessToken, refreshToken, profileId;
            // The first server must be disposed before the second opens the same folder, so what
            // the test needs later is copied into variables outside the block.
            await using (var server = await LocalBackendServer.StartAsync(options))
            {
                using var client = await PlayerClient.Guest(server, "anna");
                server.Control.Grant(client.ProfileId, "soft", 123);
                accessToken = client.AccessToken;
                refreshToken = client.RefreshToken;
                profileId = client.ProfileId;
            }

            await using (var server = await LocalBackendServer.StartAsync(options))
            {
                using var client = await PlayerClient.Connect(server);

                // The key for tokens ends with each run, so whoever has a copy of the folder can sign none.
                client.AccessToken = accessToken;
                Assert.Equal(401, (await Balance()).Status);
                // This client has not signed in on the new server, so the refresh token and the
                // profile are handed in. The refresh token outlives the restart, unlike the access
                // token above.
                client.AccessToken = (string)(await client.RefreshGrant(refreshToken, profileId)).Json["access_token"]!;
                // The 123 granted before the restart are part of the 623; the other 500 were there
                // without the grant.
                Assert.Equal(623, (int)(await Balance()).Json["available"]![0]!["count"]!);
                await client.LogIn("GB|anna", "secret");
                Assert.Equal(profileId, client.ProfileId);

                Task<Answer> Balance() => client.Get("profilewallet", $"/v1/profiles/{profileId}/games/{server.Settings.GameId}/balance");
            }
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>
    /// A share of 0.5 keeps the first half of the database file, and 0 keeps none of it, not even
    /// its header.
    /// </summary>
    [Theory]
    [InlineData(0.5)]
    [InlineData(0)]
    public async Task A_damaged_state_without_a_copy_is_kept_aside_and_the_backend_begins_anew(double share)
    {
        var folder = Directory.CreateTempSubdirectory("vyx2-backend-test-").FullName;
        try
        {
            var options = new LocalBackendOptions { DataFolder = folder };
            // Starting and stopping at once leaves a real database file behind to damage.
            await using (await LocalBackendServer.StartAsync(options))
            {
            }

            var file = Path.Combine(folder, "backend.sqlite");
            // With this copy in place the backend would have something to go back to, and the test
            // is about having nothing.
            File.Delete(file + ".last-good");
            var content = await File.ReadAllBytesAsync(file);
            // The kept part is followed by 9000 bytes of 7, so even with a share of 0 the file is
            // not empty, which could pass for a new database.
            var damaged = content[..(int)(content.Length * share)].Concat(Enumerable.Repeat((byte)7, 9000)).ToArray();
            await File.WriteAllBytesAsync(file, damaged);

            await using (var server = await LocalBackendServer.StartAsync(options))
            {
                using var client = await PlayerClient.Guest(server, "anna");
                Assert.Equal(200, (await client.Get("profilewallet", $"/v1{client.Game}/balance")).Status);
            }

            // There must be exactly one file set aside, and it must hold the damaged bytes
            // unchanged, so that someone could still try to rescue them.
            Assert.Equal(damaged, await File.ReadAllBytesAsync(Assert.Single(Directory.GetFiles(folder, "*.damaged-????????-??????"))));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>
    /// A wrong password, a name unknown in that region and empty input get the same answer, so the
    /// answer does not reveal which names exist.
    /// </summary>
    [Theory]
    [InlineData("GB|anna", "wrong", "invalid_username_or_password")]
    [InlineData("US|anna", "secret", "invalid_username_or_password")]
    [InlineData("", "", "invalid_username_or_password")]
    public async Task A_wrong_name_or_password_is_told_as_one_and_the_same(string loginName, string password, string description)
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");

        var answer = await client.PasswordGrant(loginName, password);

        Assert.Equal(400, answer.Status);
        Assert.Equal(description, (string?)answer.Json["error_description"]);
        Assert.Equal("application/json", answer.Message.Content.Headers.ContentType!.MediaType);
    }

    [Fact]
    public async Task Too_many_wrong_passwords_close_the_login_for_longer_and_longer()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");
        // Four failures close nothing yet; the first guess in the loop below is the fifth.
        for (var i = 0; i < 4; i++)
            await client.PasswordGrant("GB|anna", "guess");

        // Each further failure after a lock has run out doubles the next one, from 1 to 2, 4 and 8
        // minutes, and 15 is the ceiling, so the sixth round stays at 15.
        foreach (var minutes in new[] { 1, 2, 4, 8, 15, 15 })
        {
            await client.PasswordGrant("GB|anna", "guess");
            // Even the right password is refused while the login is closed, and trying it does not
            // lengthen the lock.
            var answer = await client.PasswordGrant("GB|anna", "secret");
            Assert.Equal((429, "login_locked", minutes), (answer.Status, (string?)answer.Json["error"], (int)answer.Json["minutesRemaining"]!));
            // Moving on by exactly the told minutes must be enough to open the login again, or the
            // next guess would not be counted.
            server.Control.AdvanceClock(TimeSpan.FromMinutes(minutes));
        }

        Assert.Equal(200, (await client.PasswordGrant("GB|anna", "secret")).Status);
    }

    /// <summary>
    /// The machine that signed in before gets in, and so does an unnamed one from an address of its
    /// own. A machine name that never signed in does not help, so nobody escapes a lock by making
    /// up a new one.
    /// </summary>
    [Theory]
    [InlineData("her machine", "", 200)]
    [InlineData("", "192.0.2.7", 200)]
    [InlineData("another", "", 429)]
    public async Task A_stranger_who_guesses_does_not_close_the_login_to_the_machine_that_knows_it(string machine, string address, int status)
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var first = await PlayerClient.Connect(server, "her machine");
        await first.SignUp("anna", "secret");
        // This successful log-in is what makes the machine known for this login; it must come
        // before the guesses.
        await first.LogIn("GB|anna", "secret");
        using var stranger = await PlayerClient.Connect(server, "his machine");
        using var anna = await PlayerClient.Connect(server, machine);
        if (address.Length > 0)
            anna.ComesFrom(address);

        // Six guesses are enough, since the fifth failure already closes the login.
        for (var guess = 0; guess < 6; guess++)
            await stranger.PasswordGrant("GB|anna", "guess");

        Assert.Equal(429, (await stranger.PasswordGrant("GB|anna", "secret")).Status);
        Assert.Equal(status, (await anna.PasswordGrant("GB|anna", "secret")).Status);
    }

    /// <summary>
    /// One region is not on offer, and the other differs from GB only in case, so codes are
    /// compared exactly.
    /// </summary>
    [Theory]
    [InlineData("QX")]
    [InlineData("gb")]
    public async Task Players_live_in_the_countries_that_the_game_offers(string region)
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var anna = await PlayerClient.Connect(server);

        Assert.Equal("invalidRegion", (string?)(await anna.SignUp("anna", "secret", region: region))["error"]);
    }

    [Fact]
    public async Task New_accounts_without_end_are_refused_and_those_of_a_class_are_not()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var stranger = await PlayerClient.Connect(server);
        var made = 0;
        // The two letters make each name different: 0 gives guestaa, 27 gives guestbb and 299
        // gives guestln. Otherwise a taken name could be mistaken for the limit.
        for (var number = 0; number < 300; number++)
            made += (bool)(await stranger.SignUp($"guest{(char)('a' + number / 26)}{(char)('a' + number % 26)}", "secret"))["success"]! ? 1 : 0;

        // At least 100 must succeed, enough for a class on one connection, and at least 50 of the
        // 300 must be refused. The exact limit is left open.
        Assert.InRange(made, 100, 250);
        server.Control.AdvanceClock(TimeSpan.FromHours(1));
        Assert.True((bool)(await stranger.SignUp("later", "secret"))["success"]!);
    }

    /// <summary>
    /// With IsForGroup set, the limit is far lower than in the test above and counts by machine, so
    /// a neighbour can still sign up.
    /// </summary>
    [Fact]
    public async Task In_a_group_nobody_talks_by_beginning_anew_as_a_guest_with_another_name()
    {
        await using var server = await LocalBackendServer.StartAsync(new LocalBackendOptions { Settings = new() { IsForGroup = true } });
        using var talker = await PlayerClient.Connect(server, "one machine");
        using var neighbour = await PlayerClient.Connect(server, "another machine");

        // The letters a to j make ten accounts, all allowed; the next one is the eleventh.
        for (var letter = 'a'; letter < 'k'; letter++)
            Assert.Null((string?)(await talker.SignUp("word" + letter, "secret"))["error"]);

        Assert.Equal("tooManyAccounts", (string?)(await talker.SignUp("word", "secret"))["error"]);
        Assert.Null((string?)(await neighbour.SignUp("anna", "secret"))["error"]);
        server.Control.AdvanceClock(TimeSpan.FromDays(1));
        Assert.Null((string?)(await talker.SignUp("word", "secret"))["error"]);
    }

    /// <summary>
    /// Works on the database itself, as this needs a hundred different guessers and a fixed time.
    /// </summary>
    [Fact]
    public void Who_guesses_a_password_closes_the_login_to_himself_alone()
    {
        // The same moment is used for every call, so no part of a lock runs out between counting
        // and asking, and the minutes come out whole.
        var (folder, now) = (Directory.CreateTempSubdirectory("vyx2-logins-"), DateTimeOffset.UnixEpoch);
        using (var database = new Database(Path.Combine(folder.FullName, "backend.sqlite"), new BackendClock()))
            database.Run(GuessTooOften);
        folder.Delete(recursive: true);

        void GuessTooOften(Transaction db)
        {
            var login = Logins.Create(db, "GB|anna", "", isGuest: true, now);
            for (var guess = 0; guess < 5; guess++)
                SignInAttempts.CountFailure(db, login, new Guesser("stranger", IsKnown: false), now);
            // Five failures close the login for the stranger for one minute, while somebody who
            // has not guessed is not held up.
            Assert.Equal((1, 0), (MinutesFor("stranger"), MinutesFor("owner")));

            // Each of these guessers fails only once, far below the five that would close the
            // login to one of them. Together with the five above they make 100 failures.
            for (var guess = 0; guess < 95; guess++)
                SignInAttempts.CountFailure(db, login, new Guesser($"one of many {guess}", IsKnown: false), now);
            // That many failures close the login to whoever is not known, even an owner who never
            // guessed, but a known one still gets in.
            Assert.Equal((15, 0), (MinutesFor("owner"), MinutesFor("owner", isKnown: true)));

            double MinutesFor(string name, bool isKnown = false) => SignInAttempts.ClosedFor(db, login, new Guesser(name, isKnown), now).TotalMinutes;
        }
    }

    /// <summary>
    /// Two clients hold sessions of the same login, and only the one that registers may keep its
    /// own.
    /// </summary>
    [Fact]
    public async Task A_new_password_ends_all_sessions_but_the_one_that_changed_it()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var owner = await PlayerClient.Guest(server, "anna");
        using var thief = await PlayerClient.Connect(server);
        await thief.LogIn("GB|anna", "secret");

        await Rooms.Visitor.Register(server, owner, "anna");

        // The access token is tried before the refresh, since a successful refresh would replace
        // it and hide whether the old one still counted.
        Assert.Equal((401, 400), ((await Balance(thief)).Status, (await thief.RefreshGrant()).Status));
        Assert.Equal((200, 200), ((await Balance(owner)).Status, (await owner.RefreshGrant()).Status));
    }

    /// <summary>
    /// Invisible letters, scripts mixed within a name and wide forms are not allowed at all. A name
    /// in plain letters that looks like guest1 counts as taken. A name wholly in Cyrillic is fine,
    /// and so is BadmintonStar, although it contains the letters of admin.
    /// </summary>
    [Theory]
    [InlineData("guest1\u3164", "nameNotAllowed")]
    [InlineData("gu\u0435st1", "nameNotAllowed")]
    [InlineData("\uFF47\uFF55\uFF45\uFF53\uFF54\uFF11", "nameNotAllowed")]
    [InlineData("guestI", "nameTaken")]
    [InlineData("gu\u00E9st1", "nameTaken")]
    [InlineData("Гость", null)]
    [InlineData("TownAdmin12", "nameNotAllowed")]
    [InlineData("BadmintonStar", null)]
    public async Task Nobody_bears_a_name_that_looks_like_anothers_or_like_that_of_the_staff(string name, string? problem)
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var guest = await PlayerClient.Guest(server, "guest1");

        Assert.Equal(problem, (string?)(await guest.SignUp(name, "secret"))["error"]);
    }

    /// <summary>
    /// Two names are alike if NameLook.Of gives the same result for both. The last two pairs stay
    /// within one script and differ by a letter that readers of it tell apart, so they must remain
    /// different names.
    /// </summary>
    [Theory]
    [InlineData("Mila", "Міӏа", true)]
    [InlineData("Maja", "Maȷa", true)]
    [InlineData("Mika", "Miĸa", true)]
    [InlineData("Hanna", "Һаппа", true)]
    [InlineData("Vera", "Ѵега", true)]
    [InlineData("Yana", "Үапа", true)]
    [InlineData("Ewa", "Εωα", true)]
    [InlineData("Нина", "Лина", false)]
    [InlineData("Νίνα", "Πίνα", false)]
    public void Letters_that_look_alike_make_no_other_name(string name, string other, bool isAlike) =>
        Assert.Equal(isAlike, NameLook.Of(name) == NameLook.Of(other));

    /// <summary>
    /// Signing in forgives case and accents but not look-alikes: 01li does not sign Olli in, with
    /// 400. Signing up is stricter, so each typed form counts as taken, 01li too.
    /// </summary>
    [Theory]
    [InlineData("Özlem", "özlem", true)]
    [InlineData("Élodie", "elodie", true)]
    [InlineData("İrem", "irem", true)]
    [InlineData("Łukasz", "lukasz", true)]
    [InlineData("Øjvind", "OJVIND", true)]
    [InlineData("Kæthe", "KAETHE", true)]
    [InlineData("Weiß", "weiss", true)]
    [InlineData("Işıl", "ışıl", true)]
    [InlineData("Olli", "01li", false)]
    public async Task Whoever_writes_her_name_small_or_without_accents_is_still_known(string name, string typed, bool isKnown)
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, name, "TR");

        Assert.Equal(isKnown ? 200 : 400, (await client.PasswordGrant($"TR|{typed}", "secret")).Status);
        Assert.Equal("nameTaken", (string?)(await client.SignUp(typed, "secret", region: "TR"))["error"]);
    }

    /// <summary>
    /// Cheap means a hash that begins with "1.". It takes both the beginning pass and 32
    /// hexadecimal digits after it; 16 digits or another beginning get the other kind, since a
    /// password that people choose is easier to guess.
    /// </summary>
    [Theory]
    [InlineData("pass0123456789abcdef0123456789abcdef", true)]
    [InlineData("pass0123456789abcdef", false)]
    [InlineData("my0123456789abcdef0123456789abcdef", false)]
    public void Only_the_long_password_that_a_game_makes_for_a_guest_is_cheap_to_check(string password, bool isCheap) =>
        Assert.Equal(isCheap, Passwords.Hash(password).StartsWith("1.", StringComparison.Ordinal));

    [Fact]
    public async Task A_locked_player_learns_why_when_the_token_is_refreshed()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");

        server.Control.Sanction(client.ProfileId, "lockforminutes", TimeSpan.FromMinutes(30));
        var locked = await client.RefreshGrant();
        Assert.Equal("login_locked", (string?)locked.Json["error"]);
        Assert.Equal("lockforminutes", (string?)locked.Json["lockReason"]);
        // The clock is not moved after the sanction, so the full 30 minutes are left.
        Assert.Equal(30, (int)locked.Json["minutesRemaining"]!);

        // The permanent lock is set while the shorter one still runs and must win over it, with an
        // error of its own.
        server.Control.Sanction(client.ProfileId, "lockpermanent", TimeSpan.FromDays(10_000));
        var denied = await client.PasswordGrant("GB|anna", "secret");
        Assert.Equal(("login_denied", "PermanentlyBanned"), ((string?)denied.Json["error"], (string?)denied.Json["error_description"]));
    }

    [Fact]
    public async Task A_warning_is_shown_once()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");
        server.Control.Sanction(client.ProfileId, "firstwarning", TimeSpan.FromDays(1));
        var path = $"/v1/profiles/{client.ProfileId}/sanction?includeAlert=";

        // Asking without the alert neither shows the warning nor uses it up; the first request
        // with it does both, so the last one finds nothing.
        Assert.Equal(204, (await client.Get("profilemoderationsanctions", path + "False")).Status);
        Assert.Equal("firstwarning", (string?)(await client.Get("profilemoderationsanctions", path + "True")).Json["sanction"]);
        Assert.Equal(204, (await client.Get("profilemoderationsanctions", path + "True")).Status);
    }

    [Fact]
    public async Task Only_the_game_itself_makes_accounts_and_gets_tokens()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");

        Assert.Equal(401, (await client.RefreshGrant(clientSecret: "guess")).Status);
        // The secret arrives in encoded form, where %2D is a hyphen, and must be decoded before it
        // is compared.
        Assert.Equal(200, (await client.RefreshGrant(clientSecret: server.Settings.ClientSecret.Replace("-", "%2D"))).Status);
        Assert.Equal("invalidChecksum", (string?)(await client.SignUp("berta", "secret", salt: "guess"))["error"]);
        Assert.Equal("nameTaken", (string?)(await client.SignUp("Anna", "secret"))["error"]);
        Assert.Equal("nameNotAllowed", (string?)(await client.SignUp("an<b>na", "secret"))["error"]);
        // Names are unique only within a region, so anna is free in US though taken in GB.
        Assert.True((bool)(await client.SignUp("anna", "secret", region: "US"))["success"]!);
    }

    [Fact]
    public async Task A_token_that_was_tampered_with_is_refused()
    {
        await using var server = await LocalBackendServer.StartAsync();
        using var client = await PlayerClient.Guest(server, "anna");
        using var other = await PlayerClient.Guest(server, "berta");
        var (mine, foreign) = (client.AccessToken.Split('.'), other.AccessToken.Split('.'));

        // The middle part holds the claims and the last part the signature. Berta's claims under
        // anna's signature are well formed, so only a check of the signature can refuse them.
        client.AccessToken = $"{mine[0]}.{foreign[1]}.{mine[2]}";

        Assert.Equal(401, (await Balance(client)).Status);
    }

    /// <summary>
    /// Any 401 here comes from the access token, as the path names the client's own profile.
    /// </summary>
    private static Task<Answer> Balance(PlayerClient client) => client.Get("profilewallet", $"/v1{client.Game}/balance");
}
