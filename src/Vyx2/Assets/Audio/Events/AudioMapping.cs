using Engine.Audio;
using Newtonsoft.Json;

namespace Vyx2.Assets;

/// <summary>The clips for one sound event, of which one is played at random.</summary>
[Authored]
public sealed class AudioMapping
{
    public string EventName { get; init; } = "";

    public VYX2MixerGroupType.Names MixerGroup { get; init; } = VYX2MixerGroupType.Names.Sfx;

    public float Volume { get; init; } = 1f;

    public List<AudioMappingClip> AudioClips { get; init; } = [];
}

/// <summary>Reads a clip from JSON. A missing or damaged clip becomes null, so that only its own sound event is lost, not the whole file.</summary>
internal sealed class ClipOrNoneJson : JsonConverter<AudioClip>
{
    public override bool CanWrite => false;

    public override AudioClip? ReadJson(JsonReader reader, Type objectType, AudioClip? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        try
        {
            return serializer.Deserialize<AudioClip>(reader);
        }
        catch (Exception e) when (e is JsonException or DamagedContentException)
        {
            Log.Warning(e.Message);
            return null;
        }
    }

    public override void WriteJson(JsonWriter writer, AudioClip? value, JsonSerializer serializer) => throw new NotSupportedException();
}
