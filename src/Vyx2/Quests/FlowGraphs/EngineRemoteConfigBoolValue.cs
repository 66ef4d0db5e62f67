using Vyx2.Core;

namespace Vyx2.Quests;

/// <summary>Gives a switch of the remote configuration to a flow graph.</summary>
public sealed class EngineRemoteConfigBoolValue : Unit
{
    private readonly ValueInput<string> key;

    public EngineRemoteConfigBoolValue()
    {
        key = AddValueInput("Key", "");
        AddValueOutput("Bool Value", GetEngineRemoteConfigBoolValue);
    }

    /// <summary>Whether the key exists. A missing one is warned of and gives the default.</summary>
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
