using Microsoft.Data.Sqlite;

namespace LocalBackend.Core;

/// <summary>The one SQLite file; whoever works on it has it alone, from the first read to the commit.</summary>
internal sealed class Database : IDisposable
{
    private readonly StateFile file;
    private readonly SqliteConnection connection;
    private readonly Journal journal;
    private readonly Lock gate = new();

    public Database(string path, BackendClock clock, int keptCopies = 0)
    {
        file = new StateFile(path, clock, keptCopies);
        connection = file.Open();
        journal = new Journal(path, file.OpenAnother());
    }

    public StateRecovery? Recovery => file.Recovery;

    /// <summary>The bytes that are left where the file lies.</summary>
    public long FreeDisk => file.FreeDisk;

    /// <summary>Runs the work as one transaction: an exception undoes all of it.</summary>
    /// <param name="work">Reads and changes.</param>
    /// <param name="whenStored">Tells of the changes before anybody can make the next ones, so that the last word is the true one. It must not wait for others.</param>
    public T Run<T>(Func<Transaction, T> work, Action<T>? whenStored = null)
    {
        lock (gate)
        {
            using var transaction = connection.BeginTransaction();
            var result = work(new Transaction(connection, transaction));
            transaction.Commit();
            whenStored?.Invoke(result);
            return result;
        }
    }

    public void Run(Action<Transaction> work) => Run(transaction =>
    {
        work(transaction);
        return true;
    });

    /// <summary>Copies the state while others work on it.</summary>
    public void KeepCopy() => file.CheckAndCopy();

    public void Dispose()
    {
        journal.Dispose();
        lock (gate)
        {
            if (connection.State == System.Data.ConnectionState.Open)
                file.Close(connection);
        }
    }
}
