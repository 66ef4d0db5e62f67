using Vyx2.Core;

namespace Vyx2.Quests;

/// <summary>Provides a switch of the remote configuration to a flow graph.</summary>
public sealed class EngineRemoteConfigBoolValue : Unit
{
    private readonly ValueInput<string> key;

    public EngineRemoteConfigBoolValue()
    {
        key = AddValueInput("Key", "");
        AddValueOutput("Bool Value", GetEngineRemoteConfigBoolValue);
    }

    /// <summary>Reads a switch and returns whether it exists. If not, logs a warning and uses the default value.</summary>
    public static bool TryGetRemoteConfigBoolValue(string key, out bool value, bool defaultValue = false)
    {
        if (RemoteConfigData.TryGetValue(key, out value))
            return true;

        Log.Warning($"Key {key} is missing from the remote configuration");
        value = defaultValue;
        return false;
    }

    private bool GetEngineRemoteConfigBoolValue() => TryGetRemoteConfigBoolValue(key.Value, out var value) && value;
}
