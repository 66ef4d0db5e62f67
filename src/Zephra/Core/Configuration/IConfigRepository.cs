namespace Zephra.Core;

/// <summary>Holds the framework configuration in memory.</summary>
public interface IConfigRepository
{
    object? Get(string key);

    void Set(string key, object? value);
}
