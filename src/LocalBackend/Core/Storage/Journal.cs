using Microsoft.Data.Sqlite;

namespace LocalBackend.Core;

/// <summary>
/// Takes what is new from SQLite's journal into the state file, which waits for the disk. By itself SQLite does that now and then at the end of
/// a change, while all others wait for their turn.
/// </summary>
internal sealed class Journal : IDisposable
{
    /// <summary>In bytes: some thousand changes, or two large uploads.</summary>
    private const int Full = 16_000_000;

    private static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(1);

    private readonly Lock gate = new();
    private readonly string file;
    private readonly SqliteConnection connection;
    private readonly Timer timer;

    /// <param name="file">The state file.</param>
    /// <param name="connection">One that nobody else uses.</param>
    public Journal(string file, SqliteConnection connection)
    {
        (this.file, this.connection) = (file, connection);
        timer = new Timer(_ => Empty(), null, BetweenLooks, BetweenLooks);
    }

    public void Dispose()
    {
        using var ended = new ManualResetEvent(initialState: false);
        if (timer.Dispose(ended))
            ended.WaitOne();
        connection.Dispose();
    }

    private void Empty()
    {
        // The disk may take longer than until the next look.
        if (!gate.TryEnter())
            return;

        try
        {
            if (new FileInfo(file + "-wal") is { Exists: true, Length: > Full })
            {
                using var checkpoint = connection.CreateCommand();
                checkpoint.CommandText = "pragma wal_checkpoint(passive)";
                checkpoint.ExecuteNonQuery();
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SqliteException)
        {
            Console.Error.WriteLine($"The journal of {file} stays long: {e.Message}");
        }
        finally
        {
            gate.Exit();
        }
    }
}
