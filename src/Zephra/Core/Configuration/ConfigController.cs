/*
 * Passes configuration values on to the repository. SetLoader awaits the loader before it stores
 * the first entry, and for a repeated key the last value wins.
 */
namespace Zephra.Core;

public sealed class ConfigController(IConfigRepository repository) : IConfigController
{
    public async Task SetLoader(IConfigLoader loader)
    {
        foreach (var (key, value) in await loader.Load())
            SetValue(key, value);
    }

    public void SetValue(string key, object value) => repository.Set(key, value);

    public object? GetValue(string key) => repository.Get(key);
}
