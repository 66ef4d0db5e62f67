using System.Numerics;
using Engine.Skeletons;

namespace ContentPacker.Avatars;

/// <summary>The body that all avatars share. Lengths are in the units of the drawings: y is 0 at the crown and grows down to the ground.</summary>
internal static class Figure
{
    public const float Ground = 600f;

    /// <summary>Distance between the near leg and the far leg.</summary>
    public const float Stance = 38f;

    private const float ElbowCut = 252f;
    private const float KneeCut = 444f;

    /// <summary>The upper half of a limb reaches this far under the lower one, so that no gap opens between them.</summary>
    private const float Overlap = 1f;

    /// <summary>The types of worn things, from the lowest layer to the highest.</summary>
    public static readonly string[] Layers =
    [
        "body", "jaw", "complexion", "makeup", "facedecal", "neckdecal", "torsodecal", "leftarmdecal", "rightarmdecal", "leftlegdecal",
        "rightlegdecal", "facialhair", "eyes", "brows", "nose", "mouth", "hair", "tights", "socks", "shoe", "gear", "bottom", "top", "jacket",
        "gloves", "facepiercing", "earrings", "faceaccessory", "glasses", "torsoaccessory", "necklace", "neckaccessory", "handbag",
        "backaccessory", "headwear", "headaccessory",
    ];

    public static readonly BoneData[] Bones =
    [
        Bone("Root", null, 0, Ground), Bone("Hips", "Root", 0, 300), Bone("Chest", "Hips", 0, 258), Bone("Back", "Chest", 0, 190),
        Bone("Head", "Chest", 2, 132), Bone("Hair", "Head", 0, 90),
        .. Limbs("Near", "Back", -1), .. Limbs("Far", "Front", 1), Bone("Held", "FarHand", 38, 346),
        .. Eye("Right", -13), .. Eye("Left", 42), Bone("RightBrow", "Head", -14, 56), Bone("LeftBrow", "Head", 43, 56),
        Bone("ADJ_Nose", "Head", 20, 100), Bone("ADJ_Mouth", "Head", 17, 116), Bone("Mouth", "ADJ_Mouth", 17, 116),
    ];

    public static readonly SlotGroupData[] Groups =
    [
        new("lefteye", ["forward", "left", "right", "open", "closed"]),
        new("righteye", ["forward", "left", "right", "open", "closed"]),
        new("mouth", ["neutral", "happy", "sad", "angry", "surprised"]),
        new("nearhand", ["loose", "open", "fist"]),
        new("farhand", ["loose", "open", "fist"]),
    ];

    /// <summary>The slots of the skeleton, from back to front.</summary>
    public static readonly SlotData[] Slots =
    [
        new("hair-back", "Head") { Shape = new SlotShape { Joints = [Band("Hair", 90, 200)] } },
        new("hair-top", "Head"),
        new("back", "Back"),
        UpperArm("far", "Far"), new("held", "Held"), new("far-hand", "FarHand") { Group = "farhand" }, Forearm("far", "Far"),
        new("hips", "Hips"),
        .. Leg("far", "Far"), .. Leg("near", "Near"),
        new("waist", "Hips"),
        new("skirt", "Hips") { Shape = new SlotShape { Joints = Hem("Back"), RightJoints = Hem("Front"), Blend = 40f } },
        new("torso", "Hips") { Shape = new SlotShape { Joints = [Band("Chest", 280, 225)] } },
        new("collar", "Chest"),
        new("head", "Head"), new("face", "Head"), new("nose", "ADJ_Nose"), new("mouth", "Mouth") { Group = "mouth" },
        new("far-eye", "LeftEye") { Group = "lefteye" }, new("near-eye", "RightEye") { Group = "righteye" },
        new("far-brow", "LeftBrow"), new("near-brow", "RightBrow"),
        new("ear", "Head"), new("glasses", "Head"), new("hair", "Head"), new("hat", "Head"),
        UpperArm("near", "Near"), new("near-hand", "NearHand") { Group = "nearhand" }, Forearm("near", "Near"),
    ];

    /// <summary>The slots of forearms and shins, each with the slot in which drawings have the whole limb.</summary>
    private static readonly Dictionary<string, string> LowerHalves = new()
    {
        ["far-forearm"] = "far-arm",
        ["near-forearm"] = "near-arm",
        ["far-shin"] = "far-leg",
        ["near-shin"] = "near-leg",
    };

    /// <summary>Skins that all show the same body. Code asks for a skin by the sex of the wearer and the kind of clothes.</summary>
    public static string[] SkinNames =>
    [
        "Girl", "Boy",
        .. from wearer in (string[])["Girl_Boy", "Boy_Girl"]
           from parts in (string[])["Top", "Bottoms", "Footwear", "TopBottoms", "TopFootwear", "BottomsFootwear", "TopBottomsFootwear"]
           select wearer + parts,
    ];

    public static IEnumerable<string> DrawnSlots => Slots.Select(DrawnSlotOf).Distinct();

    public static string DrawnSlotOf(SlotData slot) => LowerHalves.GetValueOrDefault(slot.Name, slot.Name);

    public static string[] StatesOf(string? group) => Groups.FirstOrDefault(known => known.Name == group)?.States ?? [];

    /// <summary>Joint of a bone, with y growing upwards from 0 at the ground.</summary>
    public static Vector2 PivotOf(string bone) => Bones.Where(known => known.Name == bone).Select(known => new Vector2(known.X, known.Y)).Single();

    public static bool IsOnHead(string? bone) => bone is not null && (bone == "Head" || IsOnHead(Bones.Single(known => known.Name == bone).Parent));

    public static BoneData Bone(string name, string? parent, float x, float y) => new(name, parent, x, Ground - y);

    private static Joint Band(string bone, float from, float to) => new(bone, Ground - from, Ground - to);

    private static BoneData[] Limbs(string side, string skirt, float sign) =>
    [
        Bone($"{side}Arm", "Chest", sign * 38, 168), Bone($"{side}Forearm", $"{side}Arm", sign * 38, 248), Bone($"{side}Hand", $"{side}Forearm", sign * 38, 326),
        Bone($"{side}Thigh", "Hips", sign * 19, 308), Bone($"{side}Shin", $"{side}Thigh", sign * 19, 440), Bone($"{side}Foot", $"{side}Shin", sign * 19, 566),
        Bone($"Skirt{skirt}", "Hips", sign * 19, 308), Bone($"Hem{skirt}", $"Skirt{skirt}", sign * 19, 440),
    ];

    private static BoneData[] Eye(string side, float x) =>
    [
        Bone($"ADJ_{side}EyePosition", "Head", x, 83), Bone($"ADJ_{side}EyeAngle", $"ADJ_{side}EyePosition", x, 83), Bone($"{side}Eye", $"ADJ_{side}EyeAngle", x, 83),
    ];

    private static SlotData UpperArm(string slot, string side) =>
        new($"{slot}-arm", $"{side}Arm") { Shape = new SlotShape { Bottom = Ground - ElbowCut - Overlap, Joints = [Band($"{side}Forearm", 244, ElbowCut)] } };

    private static SlotData Forearm(string slot, string side) => new($"{slot}-forearm", $"{side}Forearm") { Shape = new SlotShape { Top = Ground - ElbowCut } };

    private static SlotData[] Leg(string slot, string side) =>
    [
        new($"{slot}-leg", $"{side}Thigh") { Shape = new SlotShape { Bottom = Ground - KneeCut - Overlap, Joints = [Band($"{side}Shin", 436, KneeCut)] } },
        new($"{slot}-shin", $"{side}Shin") { Shape = new SlotShape { Top = Ground - KneeCut, Joints = [Band($"{side}Foot", 548, 570)] } },
    ];

    private static Joint[] Hem(string side) => [Band($"Hem{side}", 425, 455), Band($"Skirt{side}", 288, 328)];
}
