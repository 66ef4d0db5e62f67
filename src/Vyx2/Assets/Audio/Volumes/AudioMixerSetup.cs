using Engine.Audio;
using Zephra.Assets;

namespace Vyx2.Assets;

/// <summary>Gives <see cref="AudioControls"/> control over the volume of a mixer group and of all groups in it.</summary>
public sealed class AudioMixerSetup : Component
{
    public MixerGroup? AudioMixer { get; set; }

    protected override void OnCreated() => AudioControls.CreateInstance(AudioMixer);
}
