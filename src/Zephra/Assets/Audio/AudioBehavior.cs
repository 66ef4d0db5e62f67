using Engine.Audio;
using Engine.Tweens;

namespace Zephra.Assets;

/// <summary>Plays the sounds of its scene object and reuses the audio sources.</summary>
public sealed class AudioBehavior : ZephraBehaviour
{
    private readonly List<AudioInstance> instances = [];
    private readonly List<AudioSource> sources = [];
    private readonly HashSet<AudioClip> begun = [];
    private AudioSource? oneShotSource;
    private int begunFrame;

    /// <summary>Whether the sounds are equally loud everywhere.</summary>
    public bool IsGlobalSound { get; set; }

    /// <summary>Silences everything that the object plays or is about to play.</summary>
    public void Silence()
    {
        foreach (var instance in instances.ToArray())
            instance.Dispose();
    }

    /// <summary>Stops a source, with any fade on it, and makes it free for the next sound.</summary>
    internal static void Release(AudioSource source)
    {
        App.Tweens.Kill(source);
        source.Clip = null;
    }

    internal void Add(AudioInstance instance) => instances.Add(instance);

    internal void Remove(AudioInstance instance) => instances.Remove(instance);

    /// <summary>Gives a source that belongs to one sound until it is released.</summary>
    internal AudioSource TakeSource(AudioConfig config)
    {
        var source = sources.Find(static source => source.Clip is null);
        if (source is null)
            sources.Add(source = SceneObject.AddComponent<AudioSource>());
        SetUp(source, config);
        return source;
    }

    /// <summary>
    /// Plays a sound on top of others. All of them share one source, so the latest sound sets the volume of all. A clip starts only
    /// once per frame: equal waves that start together would only add up to a louder one.
    /// </summary>
    internal void PlayOnce(AudioClip clip, AudioConfig config)
    {
        if (begunFrame != App.Clock.Frame)
            begun.Clear();
        begunFrame = App.Clock.Frame;
        if (!begun.Add(clip))
            return;

        if (oneShotSource is null)
            SetUp(oneShotSource = SceneObject.AddComponent<AudioSource>(), config);
        oneShotSource.Group = AudioControls.Instance.GetMixerGroup(config.MixerGroupType);
        App.Tweens.Kill(oneShotSource);
        oneShotSource.Volume = config.Volume;
        if (config.HasFadeIn)
            oneShotSource.TweenVolume(config.Volume, config.FadeInDuration).From(0f).SetEase(Ease.InOutQuad);
        oneShotSource.PlayOneShot(clip);
    }

    protected internal override void OnUpdate()
    {
        // Runs backwards, since a sound that has ended removes itself from the list. A copy of the list would be garbage in every frame.
        for (var i = instances.Count - 1; i >= 0; i--)
        {
            if (i < instances.Count)
                instances[i].Update(App.Clock.DeltaTime);
        }
    }

    protected override void OnDestroyed() => Silence();

    private void SetUp(AudioSource source, AudioConfig config)
    {
        source.Group = AudioControls.Instance.GetMixerGroup(config.MixerGroupType);
        source.SpatialBlend = IsGlobalSound ? 0f : 1f;
        (source.MinDistance, source.MaxDistance) = config is AudioConfig3D placed ? (placed.MinDistance, placed.MaxDistance) : (1f, 500f);
    }
}
