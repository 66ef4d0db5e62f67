using Engine.Audio;
using Zephra.Assets;

namespace Vyx2.Assets;

/// <summary>Plays sounds by the names of sound events. The settings assign clips to each event.</summary>
public sealed class AudioMappingController
{
    public const string ConfigPath = "Config/AudioMapping/AudioMappingControllerConfig";

    private static readonly StaticState<AudioMappingController> Current = new(() => new AudioMappingController());

    private readonly Dictionary<string, AudioMapping> audioMappings = [];

    private AudioMappingController()
    {
        foreach (var mapping in App.Resources.Load<AudioMappingControllerConfig>(ConfigPath).AudioMappingConfigs.SelectMany(config => config.AudioMappings))
        {
            if (IsValid(mapping))
                audioMappings.Add(mapping.EventName, mapping);
        }
    }

    public static AudioMappingController Instance => Current.Value;

    /// <summary>Loads the sounds on another thread, so that the first sound can be played without delay.</summary>
    public static void Initialize()
    {
        var resources = App.Resources;
        // Errors are ignored here, because they are reported when the first sound is played.
        Task.Run(() => resources.Load<AudioMappingControllerConfig>(ConfigPath));
    }

    /// <summary>Plays the sound of an event; returns null if it has none.</summary>
    public IAudioInstance? PlaySound(
        string eventName, bool loop = false, float fadeInDuration = 0f, float volumeMultiplier = 1f, SceneObject? parent = null)
    {
        if (GetClip(eventName, out var volume) is not { } clip)
            return null;

        var mode = loop ? AudioPlayMode.Loop : AudioPlayMode.NoLoop;
        var group = VYX2MixerGroupType.MixerByName[audioMappings[eventName].MixerGroup];
        return Managers.AudioManager.PlaySound(clip, parent, new AudioConfig(mode, group, volume * volumeMultiplier, fadeInDuration));
    }

    /// <summary>Returns one of the event's clips at random; null if it has none.</summary>
    public AudioClip? GetClip(string eventName) => GetClip(eventName, out _);

    public AudioClip? GetClip(string eventName, out float multipliedVolume)
    {
        multipliedVolume = 0f;
        if (!audioMappings.TryGetValue(eventName, out var mapping))
        {
            Log.Warning($"Audio Event not found! Event name: {eventName}");
            return null;
        }

        var chosen = mapping.AudioClips[SharedRandom.Range(0, mapping.AudioClips.Count)];
        multipliedVolume = chosen.Volume * mapping.Volume;
        return chosen.AudioClip;
    }

    private bool IsValid(AudioMapping mapping)
    {
        if (mapping.EventName.Length == 0)
            Log.Warning("Missing Audio Event name");
        else if (audioMappings.ContainsKey(mapping.EventName))
            Log.Warning($"Duplicate Audio Event name: {mapping.EventName}");
        else if (mapping.AudioClips.Count == 0 || mapping.AudioClips.Exists(static clip => !clip.AudioClip.IsAlive()))
            Log.Warning($"Audio Mapping has empty clips! Event name: {mapping.EventName}");
        else
            return VYX2MixerGroupType.Find(mapping.MixerGroup) is not null;

        return false;
    }
}
