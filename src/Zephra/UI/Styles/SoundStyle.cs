using Engine.Audio;

namespace Zephra.UI;

/// <summary>The sound of an element. Each time, one of the clips is chosen at random.</summary>
public sealed class SoundStyle : Style
{
    private event Action<StyleData?>? Changed;

    public float Volume { get; set; } = 1f;

    /// <summary>In seconds.</summary>
    public float FadeInDuration { get; set; }

    public bool Looping { get; set; }

    public MixerGroup? MixerGroup { get; set; }

    public List<AudioClip> Clips { get; set; } = [];

    public AudioClip? GetRandomClip() => Clips.Count == 0 ? null : Clips[SharedRandom.Range(0, Clips.Count)];

    public override void RegisterToChange(Action<StyleData?> action) => Changed += action;

    public override void UnregisterToChange(Action<StyleData?> action) => Changed -= action;

    protected override void OnRead()
    {
        base.OnRead();
        Receivers.Tell(Changed, receiver => receiver(null));
    }
}
