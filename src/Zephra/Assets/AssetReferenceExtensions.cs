/*
 * Gives a reference's key, or the default for a null reference or empty key.
 */
namespace Zephra.Assets;

public static class AssetReferenceExtensions
{
    public static string GetRuntimeKeyOrDefault(this AssetReference? reference, string defaultValue) =>
        reference?.RuntimeKey is { Length: > 0 } key ? key : defaultValue;
}
