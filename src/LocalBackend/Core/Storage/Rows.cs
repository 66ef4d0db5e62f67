/*
 * Reads nullable text and times from a query's current row; times are Unix milliseconds, as the
 * SQL function now returns.
 */
using Microsoft.Data.Sqlite;

namespace LocalBackend.Core;

internal static class Rows
{
    public static string? TextOrNull(this SqliteDataReader row, int column) =>
        row.IsDBNull(column) ? null : row.GetString(column);

    /// <summary>
    /// The result is in UTC; a null column throws, so nullable ones need TimeOrNull.
    /// </summary>
    public static DateTimeOffset Time(this SqliteDataReader row, int column) =>
        DateTimeOffset.FromUnixTimeMilliseconds(row.GetInt64(column));

    public static DateTimeOffset? TimeOrNull(this SqliteDataReader row, int column) =>
        row.IsDBNull(column) ? null : row.Time(column);
}
