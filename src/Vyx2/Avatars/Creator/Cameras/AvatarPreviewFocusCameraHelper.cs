/*
 * Translates shop tags into a part of the avatar, moves the preview camera there and can trigger a
 * matching emote. Both CameraFocus overloads go through Focus, which looks the tags up in Parts
 * and calls the fitting method of PreviewCameraController. The overload for a category then uses
 * the returned part to pick a random animation, while the one for a single tag moves only the
 * camera. Focus needs a current SkeletalAvatarPreview with a camera; without one, neither the
 * camera nor the avatar reacts.
 */
using Engine.Drawing;
using Vyx2.Shops;
using Zephra.Avatars;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>Points the camera at the part of the avatar that a shop category dresses, and plays an animation that suits that part.</summary>
public static class AvatarPreviewFocusCameraHelper
{
    public const string FocusOnAllCategoryBoyId = "4";
    public const string FocusOnAllCategoryGirlId = "5";
    public const string FocusOnJacketId = ItemTags.Jacket;
    public const string FocusOnHairId = ItemTags.Hair;
    public const string FocusOnTopId = ItemTags.Top;
    public const string FocusOnBottomId = ItemTags.Bottom;
    public const string FocusOnShoesId = ItemTags.Shoe;
    public const string FocusOnMiscId = ItemTags.Accessory;
    public const string FocusOnFacepartsId = ItemTags.Face;
    public const string FocusOnSkinColorId = ItemTags.Skin;
    public const string FocusOnAdjustableFacepartsId = "67";
    public const string FocusOnDressId = ItemTags.Dress;
    public const string FocusOnSkirtId = ItemTags.Skirt;
    public const string FocusOnNoseId = ItemTags.Nose;
    public const string FocusOnMouthId = ItemTags.Mouth;
    public const string FocusOnEyesId = ItemTags.Eyes;
    public const string FocusOnEyebrowsId = ItemTags.Brows;
    public const string FocusOnMakeUpId = ItemTags.Makeup;
    public const string FocusOnTattooId = ItemTags.Tattoo;

    private const string Idle = "avatarcreation_idle";

    /// <summary>The tags for each part of the avatar. If several entries match, the first one counts.</summary>
    private static readonly (FocusCameraType Type, string[] Tags)[] Parts =
    [
        (FocusCameraType.Face,
            [FocusOnMakeUpId, FocusOnEyesId, FocusOnEyebrowsId, FocusOnFacepartsId, FocusOnAdjustableFacepartsId, FocusOnNoseId, FocusOnMouthId]),
        (FocusCameraType.Top, [FocusOnDressId, FocusOnTopId, FocusOnJacketId]),
        (FocusCameraType.Bottom, [FocusOnSkirtId, FocusOnBottomId]),
        (FocusCameraType.SkinColor, [FocusOnSkinColorId]),
        (FocusCameraType.Nails, [ItemTags.Nails]),
        (FocusCameraType.Body, [FocusOnTattooId, FocusOnMiscId, FocusOnAllCategoryBoyId, FocusOnAllCategoryGirlId]),
        (FocusCameraType.Footwear, [FocusOnShoesId]),
        (FocusCameraType.Hair, [FocusOnHairId]),
    ];

    public enum FocusCameraType
    {
        Bottom = 0,
        Face = 1,
        Footwear = 2,
        Hair = 3,
        Body = 4,
        SkinColor = 5,
        Top = 6,
        Accessories = 7,
        Nails = 8,
    }

    /// <summary>
    /// Does nothing for a null category or one whose settings hold no tags. The avatar controller
    /// may be null, as in ClickCategoryRendererEventHandler; the camera still moves, but no emote
    /// plays.
    /// </summary>
    public static void CameraFocus(ShopCategoryModel? category, AvatarController? avatarController)
    {
        // Focus runs only once the settings have supplied tags, and the animation plays only if it
        // found a part and a camera.
        if (category?.Category.Settings is TagProviderSettings { TagIds: { } tagIds } && Focus([.. tagIds]) is { } type)
            PlayAnimationOnADifferentPropAction(avatarController, type);
    }

    public static void CameraFocus(string tagId) => Focus([tagId]);

    public static void PlayAnimationOnADifferentPropAction(AvatarController? avatarController, FocusCameraType type) =>
        avatarController.OrNull()?.TriggerEmote(GetRandomAnimation(type));

    /// <summary>
    /// Types without a case of their own, such as Nails, get the idle animation.
    /// </summary>
    public static string GetRandomAnimation(FocusCameraType type) => RandomAnimation(type switch
    {
        FocusCameraType.Bottom => ThreeOf("bottom"),
        FocusCameraType.Face => ThreeOf("face"),
        FocusCameraType.Footwear => ThreeOf("shoes"),
        FocusCameraType.Hair => ThreeOf("hair"),
        FocusCameraType.Body => ["avatarcreation_randomavatar", Idle],
        FocusCameraType.SkinColor => ThreeOf("skintone"),
        FocusCameraType.Top => ThreeOf("top"),
        FocusCameraType.Accessories => ThreeOf("accesories"),
        _ => [Idle],
    });

    /// <summary>
    /// Needs at least one name, as an empty array has no element to return.
    /// </summary>
    public static string RandomAnimation(string[] animations) => animations[SharedRandom.Range(0, animations.Length)];

    /// <summary>
    /// Builds the names by number: "top" gives "avatarcreation_top1", "avatarcreation_top2" and
    /// "avatarcreation_top3".
    /// </summary>
    private static string[] ThreeOf(string part) => [.. Enumerable.Range(1, 3).Select(number => $"avatarcreation_{part}{number}")];

    /// <summary>Points the camera at the part of the avatar for these tags. Returns null if there is no such part, or no avatar to look at.</summary>
    private static FocusCameraType? Focus(string[] tagIds)
    {
        // The order of Parts decides, not the order of the tags: a category tagged with both shoes
        // and tops counts as Top, because that entry comes earlier. Without a match the result is
        // a default tuple, whose type reads as Bottom.
        var (type, tags) = Parts.FirstOrDefault(part => part.Tags.Intersect(tagIds).Any());
        var preview = Managers.GlobalValuesManager.Get<CurrentAvatarPreview, AvatarPreview>().OrNull();
        // The null check must therefore be on the tags, since the type alone cannot tell a missing
        // match from a real Bottom.
        if (tags is null || preview is not SkeletalAvatarPreview { PreviewCamera: { } camera })
            return null;

        var glider = PreviewCameraController.Instance;
        // Top, Bottom, SkinColor and Body share the body view. The type itself is still returned,
        // so each of them keeps its own animations.
        Action<Camera> focus = type switch
        {
            FocusCameraType.Face => glider.FocusOnFace,
            FocusCameraType.Nails => glider.FocusOnHands,
            FocusCameraType.Footwear => glider.FocusOnShoes,
            FocusCameraType.Hair => glider.FocusOnHair,
            _ => glider.FocusOnBody,
        };
        focus(camera);
        return type;
    }
}
