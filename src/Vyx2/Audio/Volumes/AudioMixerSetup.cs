using Engine.Audio;
using Zephra.Audio;

namespace Vyx2.Audio;

/// <summary>Puts the volumes of a mixer group, and of all below it, into the hands of <see cref="AudioControls"/>.</summary>
public sealed class AudioMixerSetup : Component
{
    public MixerGroup? AudioMixer { get; set; }

    protected override void OnCreated() => AudioControls.CreateInstance(AudioMixer);
}
