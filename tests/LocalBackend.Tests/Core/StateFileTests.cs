/*
 * Spoils the stored state as a disk, a kill, an older version or a careless hand may, then checks
 * what the next start or the running server makes of it. InitializeAsync lets a server create the
 * state with the guest anna and ends it, so each test begins with a cleanly closed file and a last
 * good copy beside it. The tests change the file, its write-ahead log or its copies, and open it
 * again as a whole backend or through StateFile and Journal alone. SignInAndStop shows that anna's
 * account has survived.
 */
using LocalBackend.Core;
using LocalBackend.Tests.Social;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Core;

/// <summary>What a bad disk does to the state must not cost a player his account.</summary>
public sealed class StateFileTests : IAsyncLifetime
{
    /// <summary>
    /// The page size of the state file, in bytes; WithRubbishIn reckons with it to find a table.
    /// </summary>
    private const int Page = 4096;

    /// <summary>
    /// xUnit makes an instance for each test case, so each has a folder of its own.
    /// </summary>
    private readonly LocalBackendOptions options = new() { DataFolder = Directory.CreateTempSubdirectory("vyx2-state-").FullName };

    /// <summary>
    /// Kept for the test with GroupBackend, which has no server object to ask; it relies on the
    /// next start using the same address.
    /// </summary>
    private string address = "";

    private string State => Path.Combine(options.DataFolder!, "backend.sqlite");

    public async Task InitializeAsync()
    {
        await using var server = await LocalBackendServer.StartAsync(options);
        using var anna = await PlayerClient.Guest(server, "anna");
        address = server.Address;
    }

    public Task DisposeAsync()
    {
        // Works only when nothing holds the files any more, at least on Windows; the plain
        // connections here therefore do without pooling.
        Directory.Delete(options.DataFolder!, recursive: true);
        return Task.CompletedTask;
    }

    [Theory]
    [InlineData("secrets")]
    [InlineData("visitors")]
    [InlineData("logins")]
    [InlineData("the last page")]
    [InlineData("everything")]
    public async Task Whatever_is_damaged_is_kept_once_and_the_backend_goes_on_from_the_copy(string lost)
    {
        var content = await File.ReadAllBytesAsync(State);
        // Either the last 4096 bytes are cut off, or the file becomes empty, or the first page of
        // the named table is overwritten. The page is looked up in the file, so this must happen
        // while the file is still whole.
        var damaged = lost switch { "the last page" => content[..^Page], "everything" => [], _ => WithRubbishIn(lost, content) };
        await File.WriteAllBytesAsync(State, damaged);

        // Two starts race for one folder, and the damage must be dealt with by one of them alone.
        var starts = Enumerable.Range(0, 2).Select(_ => Task.Run(() => LocalBackendServer.StartAsync(options))).ToArray();
        // WhenAny waits until both are through without throwing the exception of the one that
        // failed.
        await Task.WhenAny(Task.WhenAll(starts));

        // The other one finds the folder taken.
        var server = await Assert.Single(starts, start => start.IsCompletedSuccessfully);
        await SignInAndStop(server);
        var recovery = server.Recovery!;
        Assert.NotNull(recovery.RestoredFrom);
        // What was put aside must equal the damaged file byte for byte.
        Assert.Equal(damaged, await File.ReadAllBytesAsync(recovery.DamagedFile));
    }

    [Theory]
    [InlineData("put back")]
    [InlineData("damaged")]
    [InlineData("lost")]
    public async Task Each_day_leaves_a_copy_that_takes_the_place_of_damaged_and_lost_ones_or_can_be_put_back_and_the_oldest_ones_give_way(string state)
    {
        var copies = Path.Combine(options.DataFolder!, "copies");
        // Four days follow with room for three copies, so the copy of berta's day is the one to
        // go.
        await using (var server = await LocalBackendServer.StartAsync(options with { KeptCopies = 3 }))
        {
            foreach (var name in (string[])["berta", "clara", "doris", "emily"])
            {
                using var player = await PlayerClient.Guest(server, name);
                server.Control.AdvanceClock(TimeSpan.FromDays(1));
                // The clock alone copies nothing; this call gives the backend the occasion. The
                // copy is awaited for up to 400 × 50 ms = 20 s, so that the next day does not
                // begin before it exists.
                await player.RefreshGrant();
                var copy = Path.Combine(copies, $"{server.Control.Now.LocalDateTime:yyyy-MM-dd}.sqlite");
                for (var tries = 0; tries < 400 && !File.Exists(copy); tries++)
                    await Task.Delay(50);
            }
        }

        // The names are dates with the year first, so sorting puts the oldest first: the copies
        // made after clara, after doris and after emily came.
        var kept = Directory.GetFiles(copies).Order().ToArray();
        Assert.Equal(3, kept.Length);
        // The pattern also takes the last good copy and what is left of the log, so only the daily
        // copies remain.
        foreach (var file in Directory.GetFiles(options.DataFolder!, "backend.sqlite*"))
            File.Delete(file);
        // In each case the copy after doris is the newest usable one: it is put back by hand, or
        // the one after emily is deleted or spoiled.
        if (state == "put back")
            File.Copy(kept[1], State);
        else if (state == "lost")
            File.Delete(kept[2]);
        else
            Array.ForEach([State, State + ".last-good", kept[2]], file => File.WriteAllText(file, "rubbish".PadRight(Page)));

        await using var restored = await LocalBackendServer.StartAsync(options);
        using var client = await PlayerClient.Connect(restored);
        // That copy knows doris but not emily, who came a day later.
        Assert.Equal((200, 400), ((await client.PasswordGrant("GB|doris", "secret")).Status, (await client.PasswordGrant("GB|emily", "secret")).Status));
    }

    /// <summary>Whoever has mistyped the folder has to hear of it before the players come.</summary>
    [Fact]
    public async Task Only_a_folder_without_a_town_begins_a_new_one()
    {
        // Has the state from InitializeAsync and is not new. The other folder does not exist yet,
        // and being inside the first it is deleted with it.
        await using var earlier = await LocalBackendServer.StartAsync(options);
        await using var mistyped = await LocalBackendServer.StartAsync(options with { DataFolder = Path.Combine(options.DataFolder!, "mistyped") });

        Assert.Equal((false, true), (earlier.IsNew, mistyped.IsNew));
    }

    [Fact]
    public async Task The_copy_of_today_stays_as_it_was_in_the_morning_however_often_the_backend_is_ended()
    {
        var daily = options with { KeptCopies = 7 };
        // Both starts fall on the same day. The copy belongs to the first, before berta came, and
        // the second must not replace it.
        foreach (var name in (string[])["berta", "clara"])
        {
            await using var server = await LocalBackendServer.StartAsync(daily);
            using var player = await PlayerClient.Guest(server, name);
        }

        foreach (var file in Directory.GetFiles(options.DataFolder!, "backend.sqlite*"))
            File.Delete(file);
        // Single also shows that the day has left one copy, not one for each start.
        File.Copy(Assert.Single(Directory.GetFiles(Path.Combine(options.DataFolder!, "copies"))), State);

        await using var restored = await LocalBackendServer.StartAsync(daily);
        using var client = await PlayerClient.Connect(restored);
        Assert.Equal((200, 400), ((await client.PasswordGrant("GB|anna", "secret")).Status, (await client.PasswordGrant("GB|berta", "secret")).Status));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(10_000_000)]
    public void The_oldest_copies_give_way_to_a_new_one_when_the_disk_is_short_and_leave_room_for_works(long keptFree)
    {
        var folder = new DirectoryInfo(options.DataFolder!);
        // A pretended disk: the free space is this size less what the folder holds. The lambda
        // reads the variable at each call, so the size can be changed later.
        var (clock, disk) = (new BackendClock(), long.MaxValue);
        var file = new StateFile(State, clock, keptCopies: 7, keptFree, () => disk - Used());
        using var connection = file.Open();
        // Gives the first of the three copies; the two days below add the others.
        file.KeepLastCopyForLater();
        for (var day = 0; day < 2; day++)
            CopyNextDay();
        var before = Copies();
        Assert.Equal(3, before.Length);

        // Leaves half a copy free beyond the reserve. If a copy had 200,000 bytes, 100,000 would
        // be free; without the oldest it is 300,000, and the new one fits.
        disk = Used() + keptFree + new FileInfo(before[0]).Length / 2;
        CopyNextDay();

        var after = Copies();
        // The oldest has gone and no other, and the new one is third.
        Assert.Equal((before[1], before[2], 3), (after[0], after[1], after.Length));

        long Used() => folder.GetFiles("*", SearchOption.AllDirectories).Sum(one => one.Length);

        string[] Copies() => [.. Directory.GetFiles(Path.Combine(folder.FullName, "copies")).Order()];

        void CopyNextDay()
        {
            // Copies are made by the day, so the clock has to move on before the next is asked
            // for.
            clock.Advance(TimeSpan.FromDays(1));
            file.CheckAndCopy();
        }
    }

    [Fact]
    public void The_latest_changes_are_in_the_state_itself_before_its_last_check_and_copy()
    {
        var file = new StateFile(State, new BackendClock(), keptCopies: 0);
        using var connection = file.Open();
        // With the connection still open, this change may stand only in the write-ahead log beside
        // the file.
        new SqliteCommand("update logins set login_name = 'GB|late'", connection).ExecuteNonQuery();

        // Disposing the journal has to bring the log into the state. The first connection stays
        // open, because SQLite would do it by itself when the last one closes, and the test would
        // prove nothing.
        new Journal(State, file.OpenAnother(), new Turns(places: 1)).Dispose();

        // Copied without its log and under another name, so the copy shows only what is in the
        // state file itself.
        File.Copy(State, State + ".taken-away");
        using var taken = new SqliteConnection($"Data Source={State}.taken-away;Pooling=False");
        taken.Open();
        Assert.Equal("GB|late", new SqliteCommand("select login_name from logins", taken).ExecuteScalar());
    }

    [Fact]
    public async Task The_journal_stays_short_while_one_change_follows_the_other()
    {
        var file = new StateFile(State, new BackendClock(), keptCopies: 0);
        using var connection = file.Open();
        // With one place the writers take turns. This guards the shared connection as well as
        // length and timesEmptied.
        var turns = new Turns(places: 1);
        using var journal = new Journal(State, file.OpenAnother(), turns);

        const int Written = 40_000_000;
        var (length, timesEmptied) = (0L, 0);
        await Task.WhenAll(Enumerable.Range(0, 4).Select(writer => Task.Run(async () =>
        {
            // Each writer replaces its own row again and again, so the log grows while the table
            // stays small.
            using var change = new SqliteCommand($"insert or replace into secrets values ('{writer}', '{new string('x', 10_000)}')", connection);
            // Each of the four writes 10,000,000 bytes in 1,000 changes of 10,000.
            for (var bytes = 0; bytes < Written / 4; bytes += 10_000)
            {
                using (await turns.Take("home", $"{writer}"))
                {
                    change.ExecuteNonQuery();
                    var former = length;
                    length = new FileInfo(State + "-wal").Length;
                    // A log that is shorter than after the former change has been emptied in
                    // between.
                    timesEmptied += length < former ? 1 : 0;
                }

                // The others go on meanwhile.
                if (writer == 0)
                    journal.Empty(longerThan: 100_000, tooLong: 1_000_000);
            }
        })));

        // How long it grows meanwhile depends on the disk.
        Assert.InRange(timesEmptied, 2, int.MaxValue);
    }

    [Fact]
    public void Nothing_is_removed_by_reading_a_whole_table()
    {
        using var connection = new StateFile(State, new BackendClock(), keptCopies: 0).Open();
        // Builds a delete for each foreign key, as SQLite searches the child table when a parent
        // row is removed. A key over columns a and b of table t gives: delete from t where a = 0
        // and b = 0. The quotes are needed because from is a keyword.
        using var keys = new SqliteCommand("""
            select 'delete from ' || tables.name || ' where ' || group_concat("from" || ' = 0', ' and ')
            from sqlite_schema as tables join pragma_foreign_key_list(tables.name) as keys where tables.type = 'table' group by tables.name, keys.id
            """, connection);
        using var removals = keys.ExecuteReader();
        Assert.True(removals.HasRows);
        while (removals.Read())
        {
            // Explain only plans the statement, so nothing is deleted.
            using var plan = new SqliteCommand($"explain query plan {removals.GetString(0)}", connection);
            using var step = plan.ExecuteReader();
            Assert.True(step.Read());
            // The fourth column describes the step: SEARCH goes through an index or key, SCAN
            // would read the whole table.
            Assert.StartsWith("SEARCH", step.GetString(3));
        }
    }

    [Fact]
    public async Task What_was_put_aside_stays_however_soon_the_next_damage_comes()
    {
        // The damages come so close together that a name made from the time alone could be the
        // same for both.
        foreach (var rubbish in (string[])["first", "second"])
        {
            await File.WriteAllTextAsync(State, rubbish.PadRight(Page));
            await SignInAndStop(await LocalBackendServer.StartAsync(options));
        }

        Assert.Equal(["first", "second"], Directory.GetFiles(options.DataFolder!, "*.damaged-*").Select(file => File.ReadAllText(file).Trim()).Order());
    }

    [Fact]
    public async Task A_read_only_state_is_named_and_works_again_once_it_can_be_written()
    {
        await File.WriteAllTextAsync(State + "-wal", "");
        // The log is made read-only too and stays so below, so the later start has to cope with
        // that by itself.
        new FileInfo(State + "-wal").IsReadOnly = new FileInfo(State).IsReadOnly = true;
        Assert.Contains(State, (await Assert.ThrowsAsync<UnauthorizedAccessException>(() => LocalBackendServer.StartAsync(options))).Message);

        new FileInfo(State).IsReadOnly = false;
        await SignInAndStop(await LocalBackendServer.StartAsync(options));
    }

    [Theory]
    [InlineData("nothing", true)]
    [InlineData("a kill", false)]
    [InlineData("an evening with an older version", false)]
    [InlineData("a copy that was put back", false)]
    [InlineData("a loss of the last copy", false)]
    public void Only_a_state_that_nobody_has_touched_since_its_clean_end_opens_unchecked(string between, bool opensAtOnce)
    {
        // For a kill the connection stays open to the end of the test, so its log is never tidied
        // up. The other cases get a plain connection that is not open yet.
        using var killed = between == "a kill" ? new StateFile(State, new BackendClock(), keptCopies: 0).Open() : new SqliteConnection($"Data Source={State};Pooling=False");
        if (between is "a kill" or "an evening with an older version")
        {
            if (killed.State == System.Data.ConnectionState.Closed)
                killed.Open();
            new SqliteCommand("update logins set login_name = 'GB|late'", killed).ExecuteNonQuery();
        }

        // Closing brings the log into the file, so the state looks tidy although it has changed
        // since its clean end.
        if (between == "an evening with an older version")
            killed.Close();
        if (between == "a copy that was put back")
            File.Copy(State + ".last-good", State, overwrite: true);
        if (between == "a loss of the last copy")
            File.Delete(State + ".last-good");

        var file = new StateFile(State, new BackendClock(), keptCopies: 0);
        using var connection = file.Open();

        Assert.Equal(opensAtOnce, file.IsUnchecked);
        // Whatever happened before, opening leaves a last good copy, even where it had been
        // deleted.
        Assert.True(File.Exists(State + ".last-good"));
    }

    [Theory]
    [InlineData("visitors")]
    [InlineData("secrets")]
    public async Task Damage_that_came_after_a_clean_end_is_found_beside_the_game_at_the_latest_and_mended_by_the_next_start(string lost)
    {
        await Damage(lost);

        // With no delay the check begins right after the start.
        var server = await LocalBackendServer.StartAsync(options with { ChecksAfter = TimeSpan.Zero });
        // Both outcomes are allowed: the start may meet the damage and restore at once, or the
        // check beside the game reports it through Damage and the next start restores.
        if (server.Recovery is null)
        {
            await server.Damage.WaitAsync(TimeSpan.FromSeconds(30));
            await server.DisposeAsync();
            server = await LocalBackendServer.StartAsync(options);
        }

        Assert.NotNull(server.Recovery!.RestoredFrom);
        await SignInAndStop(server);
    }

    [Fact]
    public async Task The_check_of_a_new_day_tells_the_game_at_once_of_damage_that_nobody_has_met()
    {
        await using var server = await LocalBackendServer.StartAsync(options);
        // Comes after the start, so only a later look at the file can find it.
        await Damage("visitors");
        server.Control.AdvanceClock(TimeSpan.FromDays(1));
        // The new day is noticed only when the backend is called, and connecting does that.
        using var anna = await PlayerClient.Connect(server);

        await server.Damage.WaitAsync(TimeSpan.FromSeconds(30));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_backend_that_nobody_sits_at_starts_anew_by_itself_when_its_state_is_damaged_but_not_on_a_dying_disk(bool isDying)
    {
        await Damage("visitors");
        // Completing this asks the backend to end; until then it runs on through its own restarts.
        var end = new TaskCompletionSource();

        var run = new GroupBackend(options with { ChecksAfter = TimeSpan.Zero }).Run(end.Task);
        // Both conditions are needed: the backend may answer before it has met the damage, and for
        // a while after putting the file aside it does not answer.
        for (var tries = 0; tries < 400 && !(Directory.GetFiles(options.DataFolder!, "*.damaged-*").Length > 0 && await IsOpen()); tries++)
            await Task.Delay(50);
        var settings = new BackendSettings();
        using var anna = await PlayerClient.Connect(address, settings);
        await anna.LogIn("GB|anna", "secret");
        await using (var line = await PresenceLine.Open(settings.GameId, anna, "a run"))
        {
            line.Expect("11");
            var news = line.Expect("100");
            Assert.Equal("stateRestoredEvent", (string?)news["eventName"]);
            // The copy was made when InitializeAsync ended its server, a moment ago.
            Assert.InRange((DateTime)news["copied"]!, DateTime.UtcNow.AddMinutes(-5), DateTime.UtcNow);
        }

        if (isDying)
        {
            // A second damage so soon after the first counts as a dying disk, which must end the
            // run instead of starting it anew.
            await Damage("feedback");

            // The backend reads from the disk again what another program may have changed.
            using var other = new SqliteConnection($"Data Source={State};Pooling=False");
            other.Open();
            new SqliteCommand("pragma user_version = 1", other).ExecuteNonQuery();

            // The backend may have ended before it answers.
            _ = anna.Post("gamefeedback", $"/v1/games/{settings.GameId}/profiles/{anna.ProfileId}/feedback/34da1", new JObject { ["data"] = new JObject { ["message"] = "Where is my hat?" } });
        }
        else
        {
            end.SetResult();
        }

        // Run gives true when it was asked to end and false when it has given up.
        Assert.Equal(!isDying, await run.WaitAsync(TimeSpan.FromSeconds(30)));

        async Task<bool> IsOpen()
        {
            using var http = new HttpClient();
            try
            {
                return (await http.GetAsync(address + "/discovery/eu.json")).IsSuccessStatusCode;
            }
            catch (HttpRequestException)
            {
                // During a restart nobody listens at the address; that means not yet, not a
                // failure.
                return false;
            }
        }
    }

    [Fact]
    public async Task A_player_who_has_ended_the_same_season_in_two_months_comes_along_to_a_newer_version()
    {
        using var old = new SqliteConnection($"Data Source={State};Pooling=False");
        old.Open();
        // Takes the state back to before the script: with the table and the script's record gone,
        // the next start runs it again. The two rows are the same story ended in two months, of
        // which the script may keep one.
        new SqliteCommand(
            """
            drop table known_stories;
            delete from schema_scripts where name = '033-known-stories.sql';
            insert into quests (profile_id, quest_id, day, place, state, progress) select id, 'a_story', -24316, 0, 'Awarded', 1 from profiles;
            insert into quests (profile_id, quest_id, day, place, state, progress) select id, 'a_story', -24320, 0, 'Awarded', 1 from profiles;
            """,
            old).ExecuteNonQuery();
        old.Close();

        await SignInAndStop(await LocalBackendServer.StartAsync(options));

        old.Open();
        // The greater of the two numbers, and so the later month, is kept.
        Assert.Equal(-24316L, new SqliteCommand("select month from known_stories where quest_id = 'a_story'", old).ExecuteScalar());
    }

    [Fact]
    public async Task Settings_that_the_database_cannot_read_do_not_keep_a_newer_version_from_starting()
    {
        using var old = new SqliteConnection($"Data Source={State};Pooling=False");
        old.Open();
        // SQLite has no function now; a connection has to register it before a statement that
        // needs it can run.
        old.CreateFunction("now", () => 0L);
        // Takes back the script on current works so that it runs again. The index goes before its
        // column, since SQLite does not drop an indexed column. The first settings are no valid
        // JSON, the second are.
        new SqliteCommand(
            """
            drop trigger note_current_works;
            drop trigger note_changed_works;
            drop index current_statuses;
            alter table attributes drop column status;
            alter table attributes drop column home;
            delete from schema_scripts where name like '%current-works.sql';
            insert into attributes select id, 'one game', '', '{"WAYD":undefined}' from profiles;
            insert into attributes select id, 'another', '', '{"WAYD":"hello"}' from profiles;
            """,
            old).ExecuteNonQuery();
        old.Close();

        await SignInAndStop(await LocalBackendServer.StartAsync(options));

        old.Open();
        // group_concat leaves out nulls, so a bare hello shows that the unreadable settings gave
        // no status; an empty text would have added a comma.
        Assert.Equal("hello", new SqliteCommand("select group_concat(status) from attributes", old).ExecuteScalar());
    }

    /// <summary>
    /// Takes over the server and ends it even when the login fails.
    /// </summary>
    private static async Task SignInAndStop(LocalBackendServer server)
    {
        await using (server)
        {
            using var anna = await PlayerClient.Connect(server);
            await anna.LogIn("GB|anna", "secret");
        }
    }

    /// <summary>Damages a table as a bad disk does, without a trace in the file's time.</summary>
    private async Task Damage(string table)
    {
        var time = File.GetLastWriteTimeUtc(State);
        await File.WriteAllBytesAsync(State, WithRubbishIn(table, await File.ReadAllBytesAsync(State)));
        File.SetLastWriteTimeUtc(State, time);
    }

    private byte[] WithRubbishIn(string table, byte[] content)
    {
        using var connection = new SqliteConnection($"Data Source={State};Pooling=False");
        connection.Open();
        using var query = new SqliteCommand($"select rootpage from sqlite_schema where name = '{table}'", connection);
        // Pages are numbered from 1: a table with root page 5 begins at (5 - 1) × 4096 = 16384.
        // SQLite knows no table page that begins with 7, so reading the table fails. The array is
        // changed in place, and the table must exist.
        content.AsSpan((int)((long)query.ExecuteScalar()! - 1) * Page, Page).Fill(7);
        return content;
    }
}
