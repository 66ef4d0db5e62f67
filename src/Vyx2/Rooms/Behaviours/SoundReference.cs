using Engine.Audio;

namespace Vyx2.Rooms;

/// <summary>Loads a sound together with its prop, so that a <see cref="PlaySoundAction"/> with the same name plays without delay.</summary>
public sealed class SoundReference : Component
{
    public AudioClip? Sound { get; set; }
}
