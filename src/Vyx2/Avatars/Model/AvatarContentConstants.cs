/*
 * Collects the type names, data keys and type lists by which avatar code recognises items. Many of
 * these strings are compared by exact text with loaded data, so changing one stops older data from
 * matching. Each of the 33 body and clothing types is in exactly one of BodyParts and Clothables,
 * and a new type has to be placed in one of them to keep that true. Static fields are initialised
 * from top to bottom, so Clothables has to stay above DressUpDefaultOutfit, which copies it.
 */
namespace Vyx2.Avatars;

/// <summary>The names that the data of avatars and their items contains.</summary>
public static class AvatarContentConstants
{
    /// <summary>
    /// AvatarGender compares with its own copies of these two words, so both places have to change
    /// together.
    /// </summary>
    public const string GenderGirl = "Girl";
    public const string GenderBoy = "Boy";

    public const string TypeHair = "hair";
    public const string TypeBrows = "brows";
    /// <summary>
    /// Eyes, nose and mouth are the only types that get a default size in SkeletalAvatarItemModel;
    /// eyes also get a spacing and an angle.
    /// </summary>
    public const string TypeEyes = "eyes";
    public const string TypeNose = "nose";
    public const string TypeMouth = "mouth";
    public const string TypeComplexion = "complexion";
    public const string TypeJaw = "jaw";
    public const string TypeFacialHair = "facialhair";
    public const string TypeMakeup = "makeup";
    public const string TypeHeadAccessory = "headaccessory";
    public const string TypeHeadWear = "headwear";
    public const string TypeGlasses = "glasses";
    public const string TypeFaceAccessory = "faceaccessory";
    public const string TypeEarrings = "earrings";
    public const string TypeFacePiercing = "facepiercing";
    public const string TypeFaceDecal = "facedecal";
    public const string TypeHandBag = "handbag";
    public const string TypeTorsoAccessory = "torsoaccessory";
    public const string TypeJacket = "jacket";
    public const string TypeNeckAccessory = "neckaccessory";
    public const string TypeNecklace = "necklace";
    public const string TypeTop = "top";
    public const string TypeBottom = "bottom";
    public const string TypeShoe = "shoe";
    public const string TypeSocks = "socks";
    public const string TypeTights = "tights";
    /// <summary>
    /// The six decal types from here on, together with TypeFaceDecal, are in Clothables but not in
    /// DressUpUnequipAll, so that list leaves decals on.
    /// </summary>
    public const string TypeNeckDecal = "neckdecal";
    public const string TypeTorsoDecal = "torsodecal";
    public const string TypeLeftArmDecal = "leftarmdecal";
    public const string TypeRightArmDecal = "rightarmdecal";
    public const string TypeLeftLegDecal = "leftlegdecal";
    public const string TypeRightLegDecal = "rightlegdecal";
    public const string TypeBackAccessory = "backaccessory";

    /// <summary>
    /// Skin and nail colour are the types of whole items, which an old avatar wears like clothes.
    /// The five names after them only adjust a face part there.
    /// </summary>
    public const string AvatarPropertySkinColor = "SkinColor";
    public const string AvatarPropertyNailColor = "NailColor";
    public const string AvatarPropertyEyesSpacing = "EyesSpacing";
    public const string AvatarPropertyEyesSize = "EyesSize";
    public const string AvatarPropertyEyesAngle = "EyesAngle";
    public const string AvatarPropertyNoseSize = "NoseSize";
    public const string AvatarPropertyMouthSize = "MouthSize";

    public const string DataZephra = "ZephraData";
    public const string DataVYX2 = "VYX2Data";
    public const string PropertyDefaultColors = "DefaultColors";
    public const string PropertySnapshot = "Snapshot";
    public const string PropertyType = "Type";
    public const string PropertyAvatarProperty = "AvatarProperty";
    public const string PropertyFloats = "Floats";
    public const string PropertyColors = "Colors";
    /// <summary>
    /// Size, Spacing and Angle are also the keys under which old items store their measures. With
    /// another name here, the stored numbers would no longer be found and would read as 0.
    /// </summary>
    public const string PropertySize = "Size";
    public const string PropertySpacing = "Spacing";
    public const string PropertyAngle = "Angle";
    public const string PropertyLoop = "Loop";
    public const string PropertyVector = "Vector";
    public const string PropertyGradientType = "GradientType";
    public const string PropertyTiled = "Tiled";

    /// <summary>The largest value of a slider for face parts. The smallest value is its negative.</summary>
    public const float PropertySliderRange = 2f;

    /// <summary>
    /// SkeletalAvatarModel puts on a skin item of this colour when it finds none with a colour.
    /// </summary>
    public static readonly Color SkinColorDefault = Color.FromBytes(229, 180, 142);

    /// <summary>
    /// Shares no type with Clothables. Hair and facial hair are body parts, which is why
    /// DressUpDefaultOutfit has to add them separately.
    /// </summary>
    public static readonly IReadOnlyList<string> BodyParts =
        [TypeHair, TypeBrows, TypeEyes, TypeNose, TypeMouth, TypeComplexion, TypeJaw, TypeFacialHair, TypeMakeup];

    /// <summary>The types of everything that is worn on the body.</summary>
    public static readonly IReadOnlyList<string> Clothables =
    [
        TypeHeadAccessory, TypeHeadWear, TypeGlasses, TypeFaceAccessory, TypeEarrings, TypeFacePiercing, TypeFaceDecal, TypeHandBag,
        TypeTorsoAccessory, TypeJacket, TypeNeckAccessory, TypeNecklace, TypeTop, TypeBottom, TypeShoe, TypeSocks, TypeTights,
        TypeNeckDecal, TypeTorsoDecal, TypeLeftArmDecal, TypeRightArmDecal, TypeLeftLegDecal, TypeRightLegDecal, TypeBackAccessory,
    ];

    /// <summary>The types that a contestant of the dress-up game takes off before a round.</summary>
    public static readonly IReadOnlyList<string> DressUpUnequipAll =
    [
        TypeHeadAccessory, TypeHeadWear, TypeGlasses, TypeFaceAccessory, TypeEarrings, TypeFacePiercing, TypeHandBag,
        TypeTorsoAccessory, TypeJacket, TypeNeckAccessory, TypeNecklace, TypeTop, TypeBottom, TypeShoe, TypeSocks, TypeTights,
        TypeBackAccessory,
    ];

    /// <summary>The types that a contestant of the dress-up game takes off before he gets his own clothes back.</summary>
    public static readonly IReadOnlyList<string> DressUpDefaultOutfit = [.. Clothables, TypeHair, TypeFacialHair];

    /// <summary>The types that can be replaced but never removed.</summary>
    public static readonly IReadOnlyList<string> UnremovableProperties =
        [TypeHair, TypeEyes, TypeBrows, TypeNose, TypeMouth, TypeJaw, AvatarPropertySkinColor];

    /// <summary>Garments for the other gender change the body below them. Each entry lists the types for one part of the body.</summary>
    public static readonly IReadOnlyList<IReadOnlyList<string>> CrossDressingTypes = [[TypeTop], [TypeBottom, TypeTights], [TypeShoe, TypeSocks]];

    /// <summary>
    /// Has three entries in the same order as CrossDressingTypes: upper body, lower body, feet.
    /// </summary>
    public static readonly IReadOnlyList<string> CrossDressingSkinNameParts = ["Top", "Bottoms", "Footwear"];

    public enum GenderType
    {
        /// <summary>
        /// As the zero value, Girl is also what an unset GenderType holds.
        /// </summary>
        Girl = 0,
        Boy = 1,
    }
}
