using Newtonsoft.Json;

namespace Vyx2.Rooms;

/// <summary>The background music of a room. It starts as soon as the room is loaded.</summary>
public sealed class AmbientMusic : Component
{
    private const float FadeSeconds = 1f;

    private bool isHeard;

    [JsonProperty("soundName")]
    public string? SoundName { get; set; }

    /// <summary>Volume from 0 to 1. An unset value of 0 means full volume.</summary>
    [JsonProperty("volume")]
    public float Volume { get; set; }

    public void Play()
    {
        isHeard = true;
        if (string.IsNullOrEmpty(SoundName))
            Managers.AudioManager.StopAmbientSound(0f);
        else
            Managers.AudioManager.PlayAmbientSound(SoundName, Volume == 0f ? 1f : Volume, FadeSeconds);
    }

    public void Stop()
    {
        isHeard = false;
        Managers.AudioManager.StopAmbientSound(0f);
    }

    /// <summary>Fades to different music. If the music is stopped at the moment, the new one starts with the next <see cref="Play"/>.</summary>
    public async Task ChangeTo(string music)
    {
        var isPlaying = isHeard && SoundName == music;
        SoundName = music;
        if (!isHeard || isPlaying)
            return;

        Managers.AudioManager.StopAmbientSound(FadeSeconds);
        await App.Loop.Seconds(FadeSeconds, Lifetime);
        if (isHeard && SoundName == music)
            Play();
    }

    protected override void OnCreated() => Play();
}
