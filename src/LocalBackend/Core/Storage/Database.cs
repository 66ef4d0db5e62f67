using Microsoft.Data.Sqlite;

namespace LocalBackend.Core;

/// <summary>The backend's SQLite database. Only one transaction runs at a time.</summary>
internal sealed class Database : IDisposable
{
    private readonly StateFile file;
    private readonly SqliteConnection connection;
    private readonly Commands commands;
    private readonly Journal journal;
    private readonly Lock gate = new();

    public Database(string path, BackendClock clock, int keptCopies = 0, long keptFree = 0)
    {
        file = new StateFile(path, clock, keptCopies, keptFree);
        connection = file.Open();
        commands = new Commands(connection);
        journal = new Journal(path, file.OpenAnother());
    }

    public StateRecovery? Recovery => file.Recovery;

    /// <inheritdoc cref="StateFile.IsUnchecked"/>
    public bool IsUnchecked => file.IsUnchecked;

    /// <summary>Free disk space for the database, in bytes.</summary>
    public long FreeDisk => file.FreeDisk;

    /// <summary>Runs the work as one transaction. If it throws an exception, all its changes are undone.</summary>
    /// <param name="work">Reads and changes the database.</param>
    /// <param name="whenStored">
    /// Tells others of the changes. It runs before the next transaction, so that news arrive in the right order, and must not wait for anybody.
    /// </param>
    public T Run<T>(Func<Transaction, T> work, Action<T>? whenStored = null)
    {
        lock (gate)
        {
            using var transaction = connection.BeginTransaction();
            var result = work(new Transaction(commands, transaction));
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

    /// <inheritdoc cref="StateFile.CheckAndCopy()"/>
    public bool CheckAndCopy() => file.CheckAndCopy();

    /// <inheritdoc cref="StateFile.KeepLastCopyForLater"/>
    public void KeepLastCopyForLater() => file.KeepLastCopyForLater();

    /// <inheritdoc cref="StateFile.IsSound(CancellationToken)"/>
    public bool IsSound(CancellationToken end) => file.IsSound(end);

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
