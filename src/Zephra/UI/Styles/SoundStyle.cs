using Engine.Audio;

namespace Zephra.UI;

/// <summary>What is heard when an element is used. One of the clips is played, another one each time.</summary>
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
