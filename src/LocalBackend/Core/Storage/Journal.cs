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

    /// <summary>
    /// Size from which everybody waits until it is empty. While one change follows the other, each pass beside them leaves the latest, and SQLite writes
    /// on behind these.
    /// </summary>
    private const int TooLong = 4 * Full;

    private static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(1);

    private readonly Lock gate = new();
    private readonly string file;
    private readonly SqliteConnection connection;
    private readonly Turns turns;
    private readonly Timer timer;

    /// <param name="file">Path of the database file.</param>
    /// <param name="connection">A connection that nobody else uses.</param>
    /// <param name="turns">The turns of those who change the database.</param>
    public Journal(string file, SqliteConnection connection, Turns turns)
    {
        this.file = file;
        this.connection = connection;
        this.turns = turns;
        timer = new Timer(_ => Empty(), null, BetweenLooks, BetweenLooks);
    }

    private long Length => new FileInfo(file + "-wal") is { Exists: true } journal ? journal.Length : 0;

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

    internal void Empty(int longerThan = Full, int tooLong = TooLong)
    {
        // The last run may still be waiting for the disk.
        if (!gate.TryEnter())
            return;

        try
        {
            if (Length > longerThan)
                Run("pragma wal_checkpoint(passive)");
            if (Length > tooLong)
            {
                using var turn = turns.Take().GetAwaiter().GetResult();
                Run("pragma wal_checkpoint(truncate)");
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

    private void Run(string checkpoint)
    {
        using var command = connection.CreateCommand();
        command.CommandText = checkpoint;
        command.ExecuteNonQuery();
    }
}
