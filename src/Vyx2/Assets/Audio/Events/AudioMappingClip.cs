/*
 * Pairs a clip with its own volume, which AudioMappingController multiplies by the mapping's
 * volume.
 */
using Engine.Audio;
using Newtonsoft.Json;

namespace Vyx2.Assets;

[Authored]
public sealed class AudioMappingClip
{
    public float Volume { get; init; } = 1f;

    [JsonConverter(typeof(ClipOrNoneJson))]
    public AudioClip? AudioClip { get; init; }
}
