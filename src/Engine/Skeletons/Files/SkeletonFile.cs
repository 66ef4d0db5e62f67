using System.Text;
using Newtonsoft.Json;

namespace Engine.Skeletons;

/// <summary>
/// The file format of skeletons and add-ons: the length of a JSON text, the text itself, and a PNG with all
/// pictures. Positions are those of the figure at rest, with no bone rotated and y pointing up from the ground.
/// </summary>
public sealed record SkeletonFile
{
    public const string Ending = ".skeleton";

    private static readonly JsonSerializerSettings Form = new() { NullValueHandling = NullValueHandling.Ignore };

    public float Height { get; init; }

    public float MovementSpeedScaler { get; init; } = 1f;

    /// <summary>Layer names from the lowest to the highest. They determine the order of slots that follow the same base slot.</summary>
    public string[] Layers { get; init; } = [];

    /// <summary>The bones, with parents before their children.</summary>
    public BoneData[] Bones { get; init; } = [];

    public SlotData[] Slots { get; init; } = [];

    public SlotGroupData[]? SlotGroups { get; init; }

    public SkinData[] Skins { get; init; } = [];

    public SkeletonClip[] Clips { get; init; } = [];

    [JsonIgnore]
    public byte[] Picture { get; init; } = [];

    /// <exception cref="InvalidDataException">The bytes are not a valid skeleton file.</exception>
    public static SkeletonFile Read(byte[] bytes)
    {
        var length = bytes.Length > sizeof(int) ? BitConverter.ToInt32(bytes) : 0;
        if (length <= 0 || length > bytes.Length - sizeof(int))
            throw new InvalidDataException("The skeleton is cut short.");

        var file = JsonConvert.DeserializeObject<SkeletonFile>(Encoding.UTF8.GetString(bytes, sizeof(int), length), Form)
            ?? throw new InvalidDataException("The skeleton is empty.");
        return file with { Picture = bytes[(sizeof(int) + length)..] };
    }

    public byte[] Write()
    {
        var text = Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(this, Form));
        return [.. BitConverter.GetBytes(text.Length), .. text, .. Picture];
    }
}
