namespace Zephra.Core;

/// <summary>Sets values of the framework's configuration.</summary>
public interface IConfigController
{
    /// <summary>Copies all values of a loader into the configuration. Values that the loader does not have stay.</summary>
    Task SetLoader(IConfigLoader loader);

    void SetValue(string key, object value);
}
