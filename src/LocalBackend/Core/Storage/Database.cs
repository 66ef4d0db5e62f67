using System.Globalization;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace LocalBackend.Core;

/// <summary>The one SQLite file; whoever works on it has it alone, from the first read to the commit.</summary>
internal sealed class Database : IDisposable
{
    private readonly SqliteConnection connection;
    private readonly Lock gate = new();

    /// <summary>A damaged file is kept beside the new one that takes its place: without that, the game could never start again.</summary>
    public Database(string file)
    {
        try
        {
            connection = Open(file);
        }
        catch (SqliteException e) when (e.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB)
        {
            KeepAside(file, e.Message);
            connection = Open(file);
        }
    }

    /// <summary>Runs the work as one transaction: an exception undoes all of it.</summary>
    public T Run<T>(Func<Transaction, T> work)
    {
        lock (gate)
        {
            using var transaction = connection.BeginTransaction();
            var result = work(new Transaction(connection, transaction));
            transaction.Commit();
            return result;
        }
    }

    public void Run(Action<Transaction> work) => Run(transaction =>
    {
        work(transaction);
        return true;
    });

    /// <summary>The key that signs tokens will be in the file. SQLite gives those beside it the same rights.</summary>
    private static void CreateForOwner(string file)
    {
        if (OperatingSystem.IsWindows() || File.Exists(file))
            return;

        File.Open(file, new FileStreamOptions
        {
            Mode = FileMode.OpenOrCreate,
            Access = FileAccess.Write,
            Share = FileShare.ReadWrite,
            UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite,
        }).Dispose();
    }

    public void Dispose()
    {
        lock (gate)
            connection.Dispose();
    }

    private static SqliteConnection Open(string file)
    {
        CreateForOwner(file);
        var opened = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = file,
            ForeignKeys = true,
            Pooling = false,
        }.ToString());
        try
        {
            opened.Open();
            SchemaScripts.Configure(opened);
            SchemaScripts.Apply(opened);
            return opened;
        }
        catch
        {
            opened.Dispose();
            throw;
        }
    }

    private static void KeepAside(string file, string reason)
    {
        var aside = $"{file}.damaged-{DateTime.UtcNow.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture)}";
        // The journal belongs to its file and would damage another one.
        foreach (var part in new[] { "", "-wal", "-shm" })
        {
            if (File.Exists(file + part))
                File.Move(file + part, aside + part, overwrite: true);
        }

        Console.Error.WriteLine($"The players in {file} are damaged and were kept as {Path.GetFileName(aside)}; the backend begins anew ({reason})");
    }
}
