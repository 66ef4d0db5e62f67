using Microsoft.Data.Sqlite;

namespace LocalBackend.Storage;

/// <summary>The one SQLite file; whoever works on it has it alone, from the first read to the commit.</summary>
internal sealed class Database : IDisposable
{
    private readonly SqliteConnection _connection;
    private readonly Lock _lock = new();

    public Database(string file)
    {
        _connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = file,
            ForeignKeys = true,
            Pooling = false,
        }.ToString());
        _connection.Open();
        SchemaScripts.Configure(_connection);
        SchemaScripts.Apply(_connection);
    }

    /// <summary>Runs the work as one transaction: an exception undoes all of it.</summary>
    public T Run<T>(Func<Transaction, T> work)
    {
        lock (_lock)
        {
            using var transaction = _connection.BeginTransaction();
            var result = work(new Transaction(_connection, transaction));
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
        lock (_lock)
            _connection.Dispose();
    }
}
