namespace Vyx2.Core;

/// <summary>Hides its object where a switch of the remote configuration is off or missing, once, at the start.</summary>
public sealed class SetActiveBasedOnConfig : Component
{
    public string ConfigKey { get; set; } = "";

    protected override void OnStarted() => SceneObject.SetActive(RemoteConfigData.GetBoolValue(ConfigKey));
}
