using System.Globalization;
using Newtonsoft.Json;
using Zephra.Assets;

namespace Vyx2.Assets;

/// <summary>The game's groups of sounds, whose volumes can be set separately, and their names in the settings.</summary>
public sealed class VYX2MixerGroupType : MixerGroupType
{
    private VYX2MixerGroupType(string name)
        : base(name)
    {
    }

    [JsonConverter(typeof(MixerGroupNameJson))]
    public enum Names
    {
        Master = 1,
        Ambient = 2,
        Sfx = 3,
        UI = 4,
        ChatRoom = 5,
        UGC = 6,
        UGCMusic = 7,
        UGCSfx = 8,
    }

    /// <summary>The sliders with which players set the volume.</summary>
    public enum SettingsSliderGroupNames
    {
        AmbienceMusic = 1,
        SfxUI = 2,
    }

    public static VYX2MixerGroupType Master { get; } = new("Master");

    public static VYX2MixerGroupType UI { get; } = new("UI");

    public static VYX2MixerGroupType ChatRoom { get; } = new("ChatRoom");

    public static VYX2MixerGroupType UGC { get; } = new("UGC");

    public static VYX2MixerGroupType UGCMusic { get; } = new("UGCMusic");

    public static VYX2MixerGroupType UGCSfx { get; } = new("UGCSfx");

    public static IReadOnlyDictionary<Names, MixerGroupType> MixerByName { get; } = new Dictionary<Names, MixerGroupType>
    {
        [Names.Master] = Master,
        [Names.Ambient] = Ambient,
        [Names.Sfx] = Default,
        [Names.UI] = UI,
        [Names.ChatRoom] = ChatRoom,
        [Names.UGC] = UGC,
        [Names.UGCMusic] = UGCMusic,
        [Names.UGCSfx] = UGCSfx,
    };

    /// <summary>Returns the group with a name. If there is none, it logs a warning and returns null.</summary>
    internal static MixerGroupType? Find(Names name)
    {
        if (MixerByName.TryGetValue(name, out var type))
            return type;

        if (name != MixerGroupNameJson.Unknown)
            ReportUnknown(name);
        return null;
    }

    internal static void ReportUnknown(object? name) =>
        Log.Warning($"No mixer Type can be found that's associated with the mixer group name {name}");
}

/// <summary>Reads the name of a group from JSON. An unknown name becomes <see cref="Unknown"/>, so that only its own entry is lost.</summary>
internal sealed class MixerGroupNameJson : JsonConverter<VYX2MixerGroupType.Names>
{
    public const VYX2MixerGroupType.Names Unknown = 0;

    public override bool CanWrite => false;

    public override VYX2MixerGroupType.Names ReadJson(
        JsonReader reader, Type objectType, VYX2MixerGroupType.Names existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        var text = Convert.ToString(reader.Value, CultureInfo.InvariantCulture);
        if (Enum.TryParse<VYX2MixerGroupType.Names>(text, ignoreCase: true, out var name) && name != Unknown)
            return name;

        VYX2MixerGroupType.ReportUnknown(text);
        return Unknown;
    }

    public override void WriteJson(JsonWriter writer, VYX2MixerGroupType.Names value, JsonSerializer serializer) => throw new NotSupportedException();
}
