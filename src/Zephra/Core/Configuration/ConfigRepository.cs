/*
 * Keeps the configuration in a dictionary. Get returns null for an unknown key as well as for a
 * stored null.
 */
namespace Zephra.Core;

public sealed class ConfigRepository : IConfigRepository
{
    private readonly Dictionary<string, object?> configs = [];

    public object? Get(string key) => configs.GetValueOrDefault(key);

    public void Set(string key, object? value) => configs[key] = value;
}
