/*
 * Finds the first identifier whose type matches exactly, case included, and gives its key, which
 * can itself be null.
 */
namespace Zephra.Shops;

public static class ShopResourceIdentifierExtensions
{
    public static string? GetKey(this IEnumerable<ShopResourceIdentifier> identifiers, string type)
    {
        if (identifiers.FirstOrDefault(identifier => identifier.Type == type) is { } found)
            return found.Key;

        // Reached only if no entry has the type; an entry with a null key returns above without a
        // warning.
        Log.Warning($"Couldn't find resource type '{type}'");
        return null;
    }
}
