namespace Vyx2.Assets;

public static class AudioInitializationSetup
{
    /// <summary>Gives the player the volumes he chose, and loads the sounds of the game.</summary>
    public static void Initialize()
    {
        AudioSettingsController.Instance.UpdateAllMixerVolumes();
        AudioMappingController.Initialize();
    }
}
