using Engine.Audio;
using Zephra.Assets;

namespace Vyx2.Assets;

/// <summary>Puts the volumes of a mixer group, and of all below it, into the hands of <see cref="AudioControls"/>.</summary>
public sealed class AudioMixerSetup : Component
{
    public MixerGroup? AudioMixer { get; set; }

    protected override void OnCreated() => AudioControls.CreateInstance(AudioMixer);
}
