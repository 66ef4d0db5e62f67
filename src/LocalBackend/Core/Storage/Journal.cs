using Microsoft.Data.Sqlite;

namespace LocalBackend.Core;

/// <summary>
/// Moves new data from SQLite's journal into the database file, which may take long on a slow disk. SQLite would do this now and then at the end
/// of a transaction, while all others wait.
/// </summary>
internal sealed class Journal : IDisposable
{
    /// <summary>Size in bytes from which the journal is emptied. That is some thousand changes, or two large uploads.</summary>
    private const int Full = 16_000_000;

    private static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(1);

    private readonly Lock gate = new();
    private readonly string file;
    private readonly SqliteConnection connection;
    private readonly Timer timer;

    /// <param name="file">Path of the database file.</param>
    /// <param name="connection">A connection that nobody else uses.</param>
    public Journal(string file, SqliteConnection connection)
    {
        (this.file, this.connection) = (file, connection);
        timer = new Timer(_ => Empty(), null, BetweenLooks, BetweenLooks);
    }

    public void Dispose()
    {
        using var ended = new ManualResetEvent(initialState: false);
        if (!timer.Dispose(ended))
            return;

        ended.WaitOne();

        // The database is checked and copied next. If the program's window was closed, Windows may end the program in the middle of that.
        Empty(longerThan: 0);
        connection.Dispose();
    }

    private void Empty(int longerThan = Full)
    {
        // The last run may still be waiting for the disk.
        if (!gate.TryEnter())
            return;

        try
        {
            if (new FileInfo(file + "-wal") is { Exists: true } journal && journal.Length > longerThan)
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
