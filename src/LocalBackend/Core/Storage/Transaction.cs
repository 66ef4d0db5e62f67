using System.Globalization;
using Microsoft.Data.Sqlite;

namespace LocalBackend.Core;

/// <summary>
/// Runs SQL queries. Values that are inserted into the text are passed as parameters: <c>db.Execute($"delete from x where id = {id}")</c>.
/// </summary>
internal sealed class Transaction(SqliteConnection connection, SqliteTransaction transaction)
{
    /// <summary>Number of rows that were changed since the database was opened.</summary>
    public long Changes => Number($"select total_changes()");

    public int Execute(FormattableString sql)
    {
        using var command = Command(sql);
        return command.ExecuteNonQuery();
    }

    public List<T> All<T>(FormattableString sql, Func<SqliteDataReader, T> read)
    {
        using var command = Command(sql);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    public T? First<T>(FormattableString sql, Func<SqliteDataReader, T> read)
    {
        using var command = Command(sql);
        using var reader = command.ExecuteReader();
        return reader.Read() ? read(reader) : default;
    }

    public long Number(FormattableString sql) => First(sql, row => row.IsDBNull(0) ? 0 : row.GetInt64(0));

    public string? Text(FormattableString sql) => First(sql, row => row.IsDBNull(0) ? null : row.GetString(0));

    private SqliteCommand Command(FormattableString sql)
    {
        var command = connection.CreateCommand();
        command.Transaction = transaction;

        var names = new object[sql.ArgumentCount];
        for (var i = 0; i < names.Length; i++)
        {
            names[i] = "@p" + i.ToString(CultureInfo.InvariantCulture);
            command.Parameters.AddWithValue((string)names[i], Stored(sql.GetArgument(i)));
        }

        command.CommandText = string.Format(CultureInfo.InvariantCulture, sql.Format, names);
        return command;
    }

    private static object Stored(object? value) => value switch
    {
        null => DBNull.Value,
        DateTimeOffset time => time.ToUnixTimeMilliseconds(),
        _ => value,
    };
}
