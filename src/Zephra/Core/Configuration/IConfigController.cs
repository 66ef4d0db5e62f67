namespace Zephra.Core;

/// <summary>Fills the framework configuration.</summary>
public interface IConfigController
{
    /// <summary>Takes over all that the loader brings; other values stay.</summary>
    Task SetLoader(IConfigLoader loader);

    void SetValue(string key, object value);
}
