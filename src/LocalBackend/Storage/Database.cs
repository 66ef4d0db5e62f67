using Microsoft.Data.Sqlite;

namespace LocalBackend.Storage;

/// <summary>The one SQLite file; whoever works on it has it alone, from the first read to the commit.</summary>
internal sealed class Database : IDisposable
{
    private readonly SqliteConnection connection;
    private readonly Lock gate = new();

    public Database(string file)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = file,
            ForeignKeys = true,
            Pooling = false,
        }.ToString());
        connection.Open();
        // The key that signs tokens is in here. SQLite gives the files beside this one the same rights.
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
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

    public void Dispose()
    {
        lock (gate)
            connection.Dispose();
    }
}
