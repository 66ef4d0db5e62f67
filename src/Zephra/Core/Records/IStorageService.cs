namespace Zephra.Core;

/// <summary>Stores small settings of features, separately for each player. Every method returns whether it succeeded.</summary>
public interface IStorageService
{
    bool TryLoad(string key, out string value);

    bool TryLoad(string key, out float value);

    bool TryLoad(string key, out int value);

    bool TryLoad(string key, out DateTime value, string? format = null, IFormatProvider? formatProvider = null);

    bool Save(string key, string value);

    bool Save(string key, float value);

    bool Save(string key, int value);

    bool Save(string key, DateTime value, string? format = null, IFormatProvider? formatProvider = null);

    bool Remove(string key);
}
