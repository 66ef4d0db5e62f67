using System.Globalization;
using Microsoft.Data.Sqlite;

namespace LocalBackend.Core;

/// <summary>
/// Runs SQL queries. Values that are inserted into the text are passed as parameters: <c>db.Execute($"delete from x where id = {id}")</c>. A
/// <see cref="FormattableString"/> among them is a further part of the query.
/// </summary>
internal sealed class Transaction(Commands commands, SqliteTransaction transaction)
{
    /// <summary>Number of rows that were changed since the database was opened.</summary>
    public long Changes => Number($"select total_changes()");

    public int Execute(FormattableString sql) => Run(sql, static command => command.ExecuteNonQuery());

    public List<T> All<T>(FormattableString sql, Func<SqliteDataReader, T> read) => Run(sql, command =>
    {
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    });

    public T? First<T>(FormattableString sql, Func<SqliteDataReader, T> read) => Run(sql, command =>
    {
        using var reader = command.ExecuteReader();
        return reader.Read() ? read(reader) : default;
    });

    public long Number(FormattableString sql) => First(sql, row => row.IsDBNull(0) ? 0 : row.GetInt64(0));

    public string? Text(FormattableString sql) => First(sql, row => row.IsDBNull(0) ? null : row.GetString(0));

    private T Run<T>(FormattableString sql, Func<SqliteCommand, T> run)
    {
        var values = new List<object>();
        return commands.Run(Write(sql, values), values, transaction, run);
    }

    private static string Write(FormattableString sql, List<object> values)
    {
        var inserted = new object[sql.ArgumentCount];
        for (var i = 0; i < inserted.Length; i++)
        {
            if (sql.GetArgument(i) is FormattableString part)
            {
                inserted[i] = Write(part, values);
                continue;
            }

            inserted[i] = "@p" + values.Count.ToString(CultureInfo.InvariantCulture);
            values.Add(Stored(sql.GetArgument(i)));
        }

        return string.Format(CultureInfo.InvariantCulture, sql.Format, inserted);
    }

    private static object Stored(object? value) => value switch
    {
        null => DBNull.Value,
        DateTimeOffset time => time.ToUnixTimeMilliseconds(),
        _ => value,
    };
}
