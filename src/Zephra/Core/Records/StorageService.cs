/*
 * Keeps single values as text in the settings, under keys that begin with the current player's Id.
 * The typed overloads all go through the string ones: Save turns a number or date into text and
 * stores that as Base64 of its UTF-8 bytes, and TryLoad decodes the text before it parses it. A
 * missing, damaged or unparsable entry gives false instead of an exception.
 */
using System.Globalization;
using System.Text;

namespace Zephra.Core;

public sealed class StorageService : IStorageService
{
    public bool TryLoad(string key, out string value)
    {
        value = "";
        // Zero length means absent. An empty text also encodes to zero characters, so after
        // Save(key, "") this method still returns false.
        var stored = App.Settings.GetText(SettingsKey(key));
        if (stored.Length == 0)
            return false;

        try
        {
            value = Encoding.UTF8.GetString(Convert.FromBase64String(stored));
            return true;
        }
        catch (FormatException e)
        {
            Report.Exception(e, $"The setting {key} is damaged and counts as absent");
            return false;
        }
    }

    public bool TryLoad(string key, out float value)
    {
        value = 0f;
        if (!TryLoad(key, out string text))
            return false;

        // Earlier versions wrote the decimal separator of the machine's language.
        return float.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out value);
    }

    public bool TryLoad(string key, out int value)
    {
        value = 0;
        return TryLoad(key, out string text) && int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
    }

    public bool TryLoad(string key, out DateTime value, string? format = null, IFormatProvider? formatProvider = null)
    {
        value = default;
        if (!TryLoad(key, out string text))
            return false;

        var culture = formatProvider ?? CultureInfo.InvariantCulture;
        return format is null
            ? DateTime.TryParse(text, culture, DateTimeStyles.None, out value)
            : DateTime.TryParseExact(text, format, culture, DateTimeStyles.None, out value);
    }

    public bool Save(string key, string value)
    {
        try
        {
            App.Settings.Set(SettingsKey(key), Convert.ToBase64String(Encoding.UTF8.GetBytes(value)));
            App.Settings.Save();
            return true;
        }
        catch (Exception e)
        {
            Report.Exception(e);
            return false;
        }
    }

    public bool Save(string key, float value) => Save(key, value.ToString(CultureInfo.InvariantCulture));

    public bool Save(string key, int value) => Save(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// Without a format the general pattern applies, which drops fractions of a second. A caller
    /// that passes a format or provider must pass the same to TryLoad.
    /// </summary>
    public bool Save(string key, DateTime value, string? format = null, IFormatProvider? formatProvider = null) =>
        Save(key, value.ToString(format, formatProvider ?? CultureInfo.InvariantCulture));

    public bool Remove(string key)
    {
        App.Settings.Delete(SettingsKey(key));
        return true;
    }

    /// <summary>
    /// Find does not create the player model. Until one exists the Id part is empty, so "volume"
    /// becomes "/volume", and with Id 7 it is "7/volume".
    /// </summary>
    private static string SettingsKey(string key) => $"{DataModels.Find<IPlayer>()?.Id}/{key}";
}
