using Engine.Audio;
using Newtonsoft.Json;

namespace Vyx2.Assets;

/// <summary>What is heard when the game plays a sound event: one of the clips.</summary>
[Authored]
public sealed class AudioMapping
{
    public string EventName { get; init; } = "";

    public VYX2MixerGroupType.Names MixerGroup { get; init; } = VYX2MixerGroupType.Names.Sfx;

    public float Volume { get; init; } = 1f;

    public List<AudioMappingClip> AudioClips { get; init; } = [];
}

/// <summary>Reads a clip that is missing or damaged as none, so that it costs only its own event.</summary>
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
