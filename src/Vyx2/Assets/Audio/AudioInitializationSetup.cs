namespace Vyx2.Assets;

public static class AudioInitializationSetup
{
    /// <summary>Applies the volumes that the player has chosen, and loads the game's sounds.</summary>
    public static void Initialize()
    {
        AudioSettingsController.Instance.UpdateAllMixerVolumes();
        AudioMappingController.Initialize();
    }
}
