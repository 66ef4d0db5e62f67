using Newtonsoft.Json;

namespace Vyx2.Rooms;

/// <summary>The music of a room, which begins as soon as the room is there.</summary>
public sealed class AmbientMusic : Component
{
    private const float FadeSeconds = 1f;

    private bool isHeard;

    [JsonProperty("soundName")]
    public string? SoundName { get; set; }

    /// <summary>0 counts as full.</summary>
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

    /// <summary>Fades over to other music. While the room is covered, only its return brings it.</summary>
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
