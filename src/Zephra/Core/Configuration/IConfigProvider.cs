namespace Zephra.Core;

/// <summary>Reads the downloaded framework configuration.</summary>
public interface IConfigProvider
{
    T Get<T>(string key, T defaultValue);
}
