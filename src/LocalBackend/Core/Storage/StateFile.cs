using System.Diagnostics;
using System.Globalization;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace LocalBackend.Core;

/// <summary>
/// Opens the SQLite file and protects it against damage. A copy of the last sound state lies beside the file and replaces it if it is damaged. The
/// damaged file is kept.
/// </summary>
/// <param name="file">Path of the database file.</param>
/// <param name="clock">The clock that dates the daily copies and tells queries the time.</param>
/// <param name="keptCopies">Number of daily copies that are kept besides the last one; 0 for none.</param>
/// <param name="keptFree">Bytes of the disk that daily copies leave free, because players can store no works without them.</param>
/// <param name="measureDisk">Gives the free disk space in bytes; null to ask the system.</param>
internal sealed class StateFile(string file, BackendClock clock, int keptCopies, long keptFree = 0, Func<long>? measureDisk = null)
{
    private const UnixFileMode Owner = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    private const string NoRoom = "There is too little room on the disk.";

    /// <summary>Endings of SQLite's journal files. They belong to one database file and would damage another.</summary>
    private static readonly string[] Journals = ["-wal", "-shm"];

    private static readonly TimeSpan LongestTurn = TimeSpan.FromSeconds(20);

    private readonly CleanEnd cleanEnd = new(file);
    private readonly string lastGood = file + ".last-good";
    private readonly string copies = Path.Combine(Path.GetDirectoryName(file)!, "copies");
    private bool isDamaged;

    /// <summary>Describes how a damaged file was recovered at the opening; null if it was sound.</summary>
    public StateRecovery? Recovery { get; private set; }

    /// <summary>Whether the file was opened unchecked, because it is as the last clean end has left it. <see cref="IsSound(CancellationToken)"/> then checks it.</summary>
    public bool IsUnchecked { get; private set; }

    /// <summary>Free disk space in bytes. If the system does not say, it counts as unlimited.</summary>
    public long FreeDisk
    {
        get
        {
            if (measureDisk is not null)
                return measureDisk();

            try
            {
                return new DriveInfo(Path.GetDirectoryName(Path.GetFullPath(file))!).AvailableFreeSpace;
            }
            catch (Exception e) when (e is IOException or ArgumentException or UnauthorizedAccessException)
            {
                return long.MaxValue;
            }
        }
    }

    public static bool IsDamage(SqliteException problem) => problem.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB;

    public SqliteConnection Open()
    {
        using var turn = TakeTurn();
        IsUnchecked = cleanEnd.TakeNote() && File.Exists(lastGood);
        if (!File.Exists(file) && File.Exists(lastGood))
            Restore(lastGood);
        if (!IsUnchecked && File.Exists(file))
            Console.WriteLine($"{file} was not closed properly, or by an older version. It is checked and copied first, which takes a while if it is long.");

        var connection = TryOpen() ?? Recover();
        if (!IsUnchecked)
            KeepCopy(connection);
        return connection;
    }

    public void Close(SqliteConnection connection)
    {
        using (connection)
        {
            Try(() =>
            {
                using var turn = TakeTurn();
                var isKept = CheckAndCopy(connection);
                connection.Dispose();
                if (isKept)
                    cleanEnd.Note();
            });
        }
    }

    /// <summary>Checks and copies the database on a connection of its own, so that nobody has to wait.</summary>
    /// <returns>False if the database is damaged.</returns>
    public bool CheckAndCopy()
    {
        using var connection = OpenAnother();
        Try(() =>
        {
            using var turn = TakeTurn();
            CheckAndCopy(connection);
        });
        return !isDamaged;
    }

    /// <summary>Keeps the day's copy after an opening without a check. It is the last copy, because nothing has changed after that one.</summary>
    public void KeepLastCopyForLater()
    {
        if (keptCopies == 0)
            return;

        Try(() =>
        {
            using var turn = TakeTurn();
            KeepForLater();
        });
    }

    /// <summary>Makes up for the check that the opening has left out, on a connection of its own.</summary>
    /// <param name="end">Ends the check without a finding, since the closing checks the file anyway.</param>
    public bool IsSound(CancellationToken end)
    {
        using var connection = OpenAnother();
        using var interruption = end.Register(() => raw.sqlite3_interrupt(connection.Handle));
        try
        {
            isDamaged = !end.IsCancellationRequested && !IsSound(connection);
        }
        catch (SqliteException) when (end.IsCancellationRequested)
        {
            return true;
        }

        if (isDamaged)
            TellDamage();
        return !isDamaged;
    }

    /// <summary>Opens a further connection, for work that runs beside the transactions.</summary>
    public SqliteConnection OpenAnother()
    {
        var connection = Connect();
        connection.Open();
        SchemaScripts.Configure(connection, clock);
        return connection;
    }

    private static bool IsSound(SqliteConnection connection)
    {
        try
        {
            using var check = connection.CreateCommand();
            check.CommandText = "pragma integrity_check(1)";
            return check.ExecuteScalar() is "ok";
        }
        catch (SqliteException e) when (IsDamage(e))
        {
            return false;
        }
    }

    /// <summary>
    /// Opens or creates a file that only the owner may read, because it contains messages and addresses. SQLite gives its journals the same rights.
    /// </summary>
    internal static FileStream OpenForOwner(string path, FileMode mode, FileShare share = FileShare.ReadWrite)
    {
        var options = new FileStreamOptions { Mode = mode, Access = FileAccess.ReadWrite, Share = share };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = Owner;
        return File.Open(path, options);
    }

    private SqliteConnection Connect() => new(new SqliteConnectionStringBuilder { DataSource = file, ForeignKeys = true, Pooling = false }.ToString());

    /// <returns>Whether the database is sound and the copy is made.</returns>
    private bool CheckAndCopy(SqliteConnection connection)
    {
        if (!isDamaged && IsSound(connection))
            return KeepCopy(connection);

        isDamaged = true;
        TellDamage();
        return false;
    }

    private void TellDamage() => Console.Error.WriteLine($"{file} is damaged. The next start goes on from a copy.");

    /// <summary>Runs work without which the players can go on.</summary>
    private void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SqliteException)
        {
            Console.Error.WriteLine($"{file} was not checked or copied: {e.Message}");
        }
    }

    /// <summary>
    /// Waits until no other program opens or copies the database. Otherwise two programs that start together could both replace a damaged file.
    /// </summary>
    private FileStream TakeTurn()
    {
        var start = Stopwatch.GetTimestamp();
        while (true)
        {
            try
            {
                return OpenForOwner(file + ".lock", FileMode.OpenOrCreate, FileShare.None);
            }
            catch (IOException) when (File.Exists(file + ".lock") && Stopwatch.GetElapsedTime(start) < LongestTurn)
            {
                Thread.Sleep(20);
            }
        }
    }

    /// <returns>The connection; null if the file is damaged.</returns>
    private SqliteConnection? TryOpen()
    {
        // SQLite would open a read-only file, but create journals that stay read-only.
        if (new FileInfo(file) is { Exists: true, IsReadOnly: true })
            throw new UnauthorizedAccessException($"{file} is read-only.");
        foreach (var journal in Journals.Select(ending => new FileInfo(file + ending)).Where(journal => journal is { Exists: true, IsReadOnly: true }))
            journal.IsReadOnly = false;

        if (!File.Exists(file))
            OpenForOwner(file, FileMode.CreateNew).Dispose();
        if (new FileInfo(file).Length == 0 && Copies().Any())
            return null;

        var connection = Connect();
        try
        {
            connection.Open();
            if (IsUnchecked || IsSound(connection))
            {
                SchemaScripts.Configure(connection, clock);
                SchemaScripts.Apply(connection);
                return connection;
            }
        }
        catch (SqliteException e)
        {
            connection.Dispose();
            if (!IsDamage(e))
                throw new IOException($"{file} cannot be opened: {e.Message}", e);
        }

        connection.Dispose();
        return null;
    }

    private SqliteConnection Recover()
    {
        IsUnchecked = false;
        var damaged = PutAside(file);
        foreach (var copy in Copies())
        {
            Restore(copy);
            if (TryOpen() is { } restored)
            {
                Recovery = new StateRecovery(damaged, File.GetLastWriteTime(copy));
                return restored;
            }

            // A failing disk may have damaged only what was just written, so the copy itself is kept, too.
            PutAside(copy);
        }

        foreach (var ending in Journals.Append(""))
            File.Delete(file + ending);
        Recovery = new StateRecovery(damaged, RestoredFrom: null);
        return TryOpen() ?? throw new IOException($"{file} is damaged as soon as it is written.");
    }

    /// <summary>All copies of the database, the newest first.</summary>
    private IEnumerable<string> Copies() => DailyCopies().OrderDescending(StringComparer.Ordinal).Prepend(lastGood).Where(File.Exists);

    private void Restore(string copy)
    {
        foreach (var journal in Journals)
            File.Delete(file + journal);
        File.Copy(copy, file + ".new", overwrite: true);
        File.Move(file + ".new", file, overwrite: true);
    }

    private static string PutAside(string damaged)
    {
        var name = $"{damaged}.damaged-{DateTime.UtcNow.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture)}";
        var aside = Enumerable.Range(1, int.MaxValue).Select(number => number == 1 ? name : $"{name}-{number}")
            .First(free => !Journals.Append("").Any(ending => File.Exists(free + ending)));
        foreach (var ending in Journals.Append("").Where(ending => File.Exists(damaged + ending)))
            File.Move(damaged + ending, aside + ending);
        return aside;
    }

    /// <summary>Copies the database to the file for the last sound state. If the disk is full, the old copy stays and the program goes on.</summary>
    /// <returns>Whether the copy is made.</returns>
    private bool KeepCopy(SqliteConnection connection)
    {
        var isKept = false;
        Try(() =>
        {
            var unfinished = lastGood + ".new";
            OpenForOwner(unfinished, FileMode.Create).Dispose();
            using var size = connection.CreateCommand();
            size.CommandText = "select (page_count - freelist_count) * page_size from pragma_page_count, pragma_freelist_count, pragma_page_size";

            // A copy that filled the disk would let the changes of all players fail.
            if (!TryFree((long)size.ExecuteScalar()!))
                throw new IOException(NoRoom);

            using var copy = connection.CreateCommand();
            copy.CommandText = "vacuum into @file";
            copy.Parameters.AddWithValue("@file", unfinished);
            copy.ExecuteNonQuery();
            using (var written = OpenForOwner(unfinished, FileMode.OpenOrCreate))
                written.Flush(flushToDisk: true);
            File.Move(unfinished, lastGood, overwrite: true);
            isKept = true;
            if (keptCopies > 0)
                KeepForLater();
        });
        return isKept;
    }

    /// <summary>
    /// Deletes the oldest daily copies until this number of bytes is free. If all of them together are not enough, they are kept, and the result is false.
    /// </summary>
    private bool TryFree(long bytes)
    {
        FileInfo[] old = [.. DailyCopies().Order(StringComparer.Ordinal).Select(path => new FileInfo(path))];
        if (old.Sum(copy => copy.Length) < bytes - FreeDisk)
            return false;

        foreach (var copy in old.TakeWhile(_ => FreeDisk < bytes))
            copy.Delete();
        return true;
    }

    private string[] DailyCopies() => Directory.Exists(copies) ? Directory.GetFiles(copies, "*.sqlite") : [];

    /// <summary>
    /// Keeps the first copy of each day. Later ones do not replace it, so that the owner can undo what went wrong today, for which he has to end the backend.
    /// </summary>
    private void KeepForLater()
    {
        TryFree(keptFree);
        Directory.CreateDirectory(copies);
        var today = Path.Combine(copies, clock.Now.LocalDateTime.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture) + ".sqlite");
        if (File.Exists(today))
            return;

        // If works find no room anyway, a copy may take what there is.
        var size = new FileInfo(lastGood).Length;
        if (!TryFree(size + keptFree) && (FreeDisk >= keptFree || !TryFree(size)))
            throw new IOException(NoRoom);

        File.Copy(lastGood, today + ".new", overwrite: true);
        File.Move(today + ".new", today, overwrite: true);
        foreach (var old in DailyCopies().OrderDescending(StringComparer.Ordinal).Skip(keptCopies))
            File.Delete(old);
    }
}
