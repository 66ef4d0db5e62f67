/*
 * Defines the mixer groups as shared instances and maps the enum names that settings use to them.
 * The private constructor keeps other classes from adding groups, and Find looks a name up in
 * MixerByName.
 */
using Zephra.Audio;

namespace Vyx2.Audio;

/// <summary>The game's groups of sounds, and the names by which settings choose them.</summary>
public sealed class VYX2MixerGroupType : MixerGroupType
{
    private VYX2MixerGroupType(string name)
        : base(name)
    {
    }

    /// <summary>
    /// The values start at 1, so an unset 0 matches no group.
    /// </summary>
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

    /// <summary>The sliders with which players set volumes.</summary>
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

    /// <summary>
    /// Must stay below the group properties: static initializers run in textual order, so a group
    /// declared further down would be stored as null. Ambient and Default are inherited, and Sfx
    /// uses Default.
    /// </summary>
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

    /// <summary>Null, with a warning, for a number that settings made up.</summary>
    internal static MixerGroupType? Find(Names name)
    {
        // An enum variable can hold a number without a member, such as 9, so the lookup can miss.
        if (MixerByName.TryGetValue(name, out var type))
            return type;

        Log.Warning($"No mixer Type can be found that's associated with the mixer group name {name}");
        return null;
    }
}
