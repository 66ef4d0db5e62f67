using Engine.Audio;

namespace Vyx2.Rooms;

/// <summary>A sound that loads with its prop, so that a <see cref="PlaySoundAction"/> of its name is heard at once.</summary>
public sealed class SoundReference : Component
{
    public AudioClip? Sound { get; set; }
}
