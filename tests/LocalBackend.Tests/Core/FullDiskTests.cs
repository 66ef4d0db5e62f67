/*
 * Checks how the backend behaves when the disk takes no more: whom it tells, which requests still
 * succeed and which uploads it refuses. No disk is really filled. An exception with a chosen code,
 * a trigger that aborts and a reserve of long.MaxValue bytes bring about the same refusals.
 */
using LocalBackend.Net;
using LocalBackend.Tests.Creations;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Core;

public sealed class FullDiskTests
{
    /// <summary>
    /// Result codes of SQLite: 13 is SQLITE_FULL, 5 is SQLITE_BUSY and 10 is SQLITE_IOERR. A busy
    /// database passes by itself, so the program is not told of it.
    /// </summary>
    private const int Full = 13;
    private const int Busy = 5;
    private const int Unwritable = 10;

    [Theory]
    [InlineData(Full, true)]
    [InlineData(Unwritable, true)]
    [InlineData(Busy, false)]
    public void The_program_hears_of_a_change_that_found_no_room(int code, bool isTold)
    {
        var wasTold = false;
        var faults = new Faults { WhenDiskRefuses = () => wasTold = true };

        faults.Report("/balance", new SqliteException("the change was not stored", code));

        Assert.Equal(isTold, wasTold);
    }

    [Fact]
    public async Task A_request_does_not_fail_because_other_work_is_due_that_cannot_be_stored()
    {
        var folder = Directory.CreateTempSubdirectory("vyx2-due-");
        await using (var server = await LocalBackendServer.StartAsync(new() { DataFolder = folder.FullName }))
        {
            using var anna = await PlayerClient.Guest(server, "anna");
            // Without pooling the file is let go when the connection is disposed, so the folder
            // can be deleted at the end.
            using (var state = new SqliteConnection($"Data Source={Path.Combine(folder.FullName, "backend.sqlite")};Pooling=False"))
            {
                state.Open();
                // Marks the logins as deleted at time 0, which makes their removal due, and lets
                // the trigger abort that removal.
                using var refusal = new SqliteCommand("update logins set deleted = 0; create trigger no_room before delete on logins begin select raise(abort, 'full'); end", state);
                refusal.ExecuteNonQuery();
            }

            server.Control.AdvanceClock(TimeSpan.FromHours(2));

            Assert.Equal(200, (await anna.RefreshGrant()).Status);
            // The failure is not lost: it is recorded once, with the text of the trigger.
            Assert.Contains("full", Assert.Single(server.Control.UnexpectedFailures));
        }

        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task Works_leave_the_last_of_the_disk_to_what_else_is_stored()
    {
        // No disk has this much free, so the reserve counts as touched from the start.
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new() { DiskKeptFree = long.MaxValue } });
        using var anna = await PlayerClient.Guest(server, "anna");
        var page = new MemoryStream();
        // Disposing the writer flushes it and closes the page; ToArray still works on a closed
        // MemoryStream.
        await using (var writer = new Newtonsoft.Json.Bson.BsonDataWriter(page))
            await JObject.Parse("""{ Type: "artbook", Resources: [{ data: "x", resourceType: "snapshot" }] }""").WriteToAsync(writer);

        var refusal = await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", page.ToArray());

        Assert.Equal(413, refusal.Status);
        Assert.Contains("diskFull", refusal.Text);
    }

    [Fact]
    public async Task A_work_can_be_hidden_while_there_is_no_room_for_new_ones()
    {
        // Both servers use this folder one after the other; the second differs only in its
        // settings.
        var options = new LocalBackendOptions { DataFolder = Directory.CreateTempSubdirectory("vyx2-hidden-").FullName };
        string look;
        await using (var server = await LocalBackendServer.StartAsync(options))
        {
            using var anna = await PlayerClient.Registered(server, "anna");
            look = (string)(await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", Records.Look("Public"))).Json["id"]!;
        }

        await using (var server = await LocalBackendServer.StartAsync(options with { Settings = new() { DiskKeptFree = long.MaxValue } }))
        {
            using var anna = await PlayerClient.Connect(server);
            await anna.LogIn("GB|anna", "secret");
            // The first body changes nothing but the privacy and passes; the second brings the
            // content again and is refused.
            Assert.Equal((200, 413), (await Send(Records.Bson(new JObject { ["PrivacyStatus"] = "Private" })), await Send(Records.Look("Public"))));

            async Task<int> Send(byte[] body) => (await anna.Upload(HttpMethod.Put, $"/v2{anna.Game}/content/{look}", body)).Status;
        }

        Directory.Delete(options.DataFolder, recursive: true);
    }
}
