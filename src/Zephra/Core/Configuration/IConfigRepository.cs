namespace Zephra.Core;

/// <summary>Holds the framework's configuration in memory.</summary>
public interface IConfigRepository
{
    object? Get(string key);

    void Set(string key, object? value);
}
