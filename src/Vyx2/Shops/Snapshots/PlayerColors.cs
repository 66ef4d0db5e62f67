using Vyx2.Avatars;

namespace Vyx2.Shops;

/// <summary>Faces and figures in the pictures of items look like the player: the layers that an item leaves free take his colours.</summary>
internal static class PlayerColors
{
    private static readonly Color DefaultEyes = Color.FromBytes(91, 127, 149);
    private static readonly Color DefaultHair = Color.FromBytes(201, 139, 74);

    /// <summary>All five layers; the last three show eyes, hair and skin unless the item needs them.</summary>
    public static IEnumerable<Color> Complete(IReadOnlyList<Color>? colors)
    {
        var avatar = VyxAvatarModel.Active ?? AvatarModelHelper.Own;
        Color[] layers =
        [
            Color.White, Color.White,
            ColorOf(AvatarContentConstants.TypeEyes) ?? DefaultEyes, ColorOf(AvatarContentConstants.TypeHair) ?? DefaultHair,
            avatar?.SkinColor ?? AvatarContentConstants.SkinColorDefault,
        ];
        return colors is null ? layers : [.. colors, .. layers.Skip(colors.Count)];

        Color? ColorOf(string type) => avatar?.GetItemByType(type)?.Colors is [var first, ..] ? first : null;
    }
}
