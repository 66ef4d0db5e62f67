namespace Vyx2.Core;

/// <summary>Hides its object at the start if a switch in the remote settings is off or missing. Later changes of the switch have no effect.</summary>
public sealed class SetActiveBasedOnConfig : Component
{
    public string ConfigKey { get; set; } = "";

    protected override void OnStarted() => SceneObject.SetActive(RemoteConfigData.GetBoolValue(ConfigKey));
}
