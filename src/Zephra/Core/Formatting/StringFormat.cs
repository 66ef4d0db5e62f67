/*
 * Capitalizes the first character by the current culture; null gives "".
 */
namespace Zephra.Core;

public static class StringFormat
{
    public static string UppercaseFirst(string? s) => string.IsNullOrEmpty(s) ? "" : char.ToUpper(s[0]) + s[1..];
}
