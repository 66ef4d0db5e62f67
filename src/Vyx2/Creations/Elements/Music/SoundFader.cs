using Engine.Audio;

namespace Vyx2.Creations;

/// <summary>Changes the volume of an audio source gradually.</summary>
public sealed class SoundFader : Component
{
    private float startVolume;
    private float endVolume;
    private double startTime;

    public AudioSource AudioSource { get; set; } = null!;

    /// <summary>Maps the elapsed share of the duration to the share of the change that has been made.</summary>
    public Curve Curve { get; set; } = Curve.Constant(1f);

    public float Duration { get; set; } = 1f;

    public void FadeIn()
    {
        AudioSource.Volume = 0f;
        StartFading(0f, 1f);
    }

    public void StartFading(float startVolume, float endVolume)
    {
        this.startVolume = startVolume;
        this.endVolume = endVolume;
        startTime = App.Clock.Time;
        Enabled = true;
    }

    protected override void OnCreated() => Enabled = false;

    protected override void OnFrame()
    {
        var progress = Duration > 0f ? Maths.Clamp01((float)(App.Clock.Time - startTime) / Duration) : 1f;
        AudioSource.Volume = Maths.Lerp(startVolume, endVolume, Curve.Evaluate(progress));
        Enabled = progress < 1f;
    }
}
