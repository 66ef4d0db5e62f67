using Microsoft.Data.Sqlite;

namespace LocalBackend.Storage;

/// <summary>The one SQLite file; whoever works on it has it alone, from the first read to the commit.</summary>
internal sealed class Database : IDisposable
{
    private readonly SqliteConnection connection;
    private readonly Lock gate = new();

    public Database(string file)
    {
        CreateForOwner(file);
        connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = file,
            ForeignKeys = true,
            Pooling = false,
        }.ToString());
        connection.Open();
        SchemaScripts.Configure(connection);
        SchemaScripts.Apply(connection);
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
}
