/*
 * Makes random ids of 32 hexadecimal digits without hyphens.
 */
namespace LocalBackend;

internal static class Ids
{
    public static string New() => Guid.NewGuid().ToString("N");
}
