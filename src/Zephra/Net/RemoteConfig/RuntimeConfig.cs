namespace Zephra.Net;

/// <summary>Settings by key. Each getter returns the caller's default if the key is missing or its value has another type.</summary>
public sealed class RuntimeConfig(Dictionary<string, object?> config)
{
    public bool HasKey(string key) => config.ContainsKey(key);

    public string GetString(string key, string defaultValue = "") => config.GetString(key, defaultValue) ?? defaultValue;

    public int GetInt(string key, int defaultValue = 0) => HasKey(key) ? config.GetInt(key, defaultValue) : defaultValue;

    public bool GetBool(string key, bool defaultValue = false) => HasKey(key) ? config.GetBool(key, defaultValue) : defaultValue;

    /// <summary>All settings as JSON.</summary>
    public override string ToString() => JsonText.Write(config);
}
