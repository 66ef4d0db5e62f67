using Vyx2.Avatars;

namespace Vyx2.Shops;

/// <summary>Makes people in item pictures look like the player: free colour layers use his eye, hair and skin colour.</summary>
internal static class PlayerColors
{
    private static readonly Color DefaultEyes = Color.FromBytes(91, 127, 149);
    private static readonly Color DefaultHair = Color.FromBytes(201, 139, 74);

    /// <summary>Returns the colours for all five layers. The last three default to the player's eyes, hair and skin.</summary>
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
