using Microsoft.Data.Sqlite;

namespace LocalBackend.Core;

/// <summary>The backend's SQLite database. Only one transaction runs at a time.</summary>
internal sealed class Database : IDisposable
{
    private static readonly TimeSpan PauseOfGreedy = TimeSpan.FromSeconds(0.1);
    private static readonly TimeSpan LongestOrder = TimeSpan.FromSeconds(2);

    private readonly string path;
    private readonly StateFile file;
    private readonly SqliteConnection connection;
    private readonly Commands commands;
    private readonly Journal journal;
    private readonly Turns turns = new(places: 1, PauseOfGreedy);

    public Database(string path, BackendClock clock, int keptCopies = 0, long keptFree = 0)
    {
        this.path = path;
        file = new StateFile(path, clock, keptCopies, keptFree);
        connection = file.Open();
        commands = new Commands(connection);
        journal = new Journal(path, file.OpenAnother(), turns);
    }

    public StateRecovery? Recovery => file.Recovery;

    /// <inheritdoc cref="StateFile.IsUnchecked"/>
    public bool IsUnchecked => file.IsUnchecked;

    /// <summary>Free disk space for the database, in bytes.</summary>
    public long FreeDisk => file.FreeDisk;

    /// <summary>Runs the work as one transaction, for the backend itself. If it throws an exception, all its changes are undone.</summary>
    /// <param name="work">Reads and changes the database.</param>
    /// <param name="whenStored">
    /// Tells others of the changes. It runs before the next transaction, so that news arrive in the right order, and must not wait for anybody.
    /// </param>
    public T Run<T>(Func<Transaction, T> work, Action<T>? whenStored = null)
    {
        using var turn = turns.Take().GetAwaiter().GetResult();
        return Transact(work, whenStored);
    }

    /// <summary>Does the same for somebody who sends requests, when his turn comes.</summary>
    /// <inheritdoc cref="Turns.Take"/>
    /// <inheritdoc cref="Run{T}"/>
    public async Task<T> Run<T>(string address, string name, Func<Transaction, T> work, Action<T>? whenStored = null)
    {
        using var turn = await turns.Take(address, name);
        return Transact(work, whenStored);
    }

    public void Run(Action<Transaction> work) => Run(transaction =>
    {
        work(transaction);
        return true;
    });

    /// <summary>Leaves the file to a command of the host, if one waits. While one call follows the other, it would hardly ever find a gap.</summary>
    public void MakeWay()
    {
        var knock = HostOrder.Knock(path);
        if (!File.Exists(knock))
            return;

        using var turn = turns.Take().GetAwaiter().GetResult();
        SpinWait.SpinUntil(() => !File.Exists(knock), LongestOrder);
        File.Delete(knock);
    }

    /// <inheritdoc cref="StateFile.CheckAndCopy()"/>
    public bool CheckAndCopy() => file.CheckAndCopy();

    /// <inheritdoc cref="StateFile.KeepLastCopyForLater"/>
    public void KeepLastCopyForLater() => file.KeepLastCopyForLater();

    /// <inheritdoc cref="StateFile.IsSound(CancellationToken)"/>
    public bool IsSound(CancellationToken end) => file.IsSound(end);

    public void Dispose()
    {
        journal.Dispose();
        using var turn = turns.Take().GetAwaiter().GetResult();
        if (connection.State == System.Data.ConnectionState.Open)
            file.Close(connection);
    }

    private T Transact<T>(Func<Transaction, T> work, Action<T>? whenStored)
    {
        using var transaction = connection.BeginTransaction();
        var result = work(new Transaction(commands, transaction));
        transaction.Commit();
        whenStored?.Invoke(result);
        return result;
    }
}
