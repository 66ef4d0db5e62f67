using System.Globalization;
using Microsoft.Data.Sqlite;

namespace LocalBackend.Core;

/// <summary>Keeps the commands of a connection for the next time, because preparing a query often takes longer than running it.</summary>
internal sealed class Commands(SqliteConnection connection)
{
    /// <summary>Longest text or file in a command that is kept, since it would stay in memory.</summary>
    private const int LongestValue = 10_000;

    private readonly Dictionary<string, SqliteCommand> idle = [];

    /// <param name="text">The query, with the parameters <c>@p0</c>, <c>@p1</c> and so on.</param>
    /// <param name="values">The values of the parameters.</param>
    /// <param name="transaction">The open transaction.</param>
    /// <param name="run">Runs the command. It may run the same query again while it reads the rows.</param>
    public T Run<T>(string text, IReadOnlyList<object> values, SqliteTransaction transaction, Func<SqliteCommand, T> run)
    {
        if (!idle.Remove(text, out var command))
            command = new SqliteCommand(text, connection);
        command.Transaction = transaction;
        for (var i = command.Parameters.Count; i < values.Count; i++)
            command.Parameters.Add(new SqliteParameter { ParameterName = string.Create(CultureInfo.InvariantCulture, $"@p{i}") });
        for (var i = 0; i < values.Count; i++)
            command.Parameters[i].Value = values[i];

        var isKept = false;
        try
        {
            var result = run(command);
            isKept = !values.Any(value => value is byte[] { Length: > LongestValue } or string { Length: > LongestValue }) && idle.TryAdd(text, command);
            return result;
        }
        finally
        {
            if (!isKept)
                command.Dispose();
        }
    }
}
