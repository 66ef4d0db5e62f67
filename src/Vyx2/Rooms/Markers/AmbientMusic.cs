using Newtonsoft.Json;

namespace Vyx2.Rooms;

/// <summary>The music of a room, which begins as soon as the room is there.</summary>
public sealed class AmbientMusic : Component
{
    private const float FadeInSeconds = 1f;

    [JsonProperty("soundName")]
    public string? SoundName { get; set; }

    /// <summary>0 counts as full.</summary>
    [JsonProperty("volume")]
    public float Volume { get; set; }

    public void Play()
    {
        if (string.IsNullOrEmpty(SoundName))
            Stop();
        else
            Managers.AudioManager.PlayAmbientSound(SoundName, Volume == 0f ? 1f : Volume, FadeInSeconds);
    }

    public void Stop() => Managers.AudioManager.StopAmbientSound(0f);

    protected override void OnCreated() => Play();
}
