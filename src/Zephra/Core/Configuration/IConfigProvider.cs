namespace Zephra.Core;

/// <summary>Reads the framework's configuration, which is downloaded.</summary>
public interface IConfigProvider
{
    T Get<T>(string key, T defaultValue);
}
