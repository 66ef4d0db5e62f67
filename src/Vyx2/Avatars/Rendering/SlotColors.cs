using Engine.Skeletons;

namespace Vyx2.Avatars;

/// <summary>A slot whose name ends in 1 to 9 takes that colour: of the body if the name says so, or else of its item.</summary>
public static class SlotColors
{
    /// <summary>-1 for a slot that is not coloured.</summary>
    public static int IndexOf(string slot) => slot is [.., >= '1' and <= '9' and var digit] ? digit - '1' : -1;

    public static bool IsOfBody(string slot) => slot.Contains(SkeletalAvatarConstants.SlotPartSkinColor, StringComparison.Ordinal);

    /// <param name="skin">Gets the colours.</param>
    /// <param name="colors">Of skin and nails. Slots that ask for more have that of the skin.</param>
    public static void ColorBody(Skin skin, IReadOnlyList<Color> colors)
    {
        foreach (var (key, attachment) in skin.Attachments)
        {
            if (IsOfBody(key.Slot) && IndexOf(key.Slot) is >= 0 and var index)
                attachment.Color = colors[index < colors.Count ? index : 0];
        }
    }

    /// <summary>Parts for which there is no colour keep theirs.</summary>
    public static void ColorItem(Skin skin, IReadOnlyList<Color> colors)
    {
        foreach (var (key, attachment) in skin.Attachments)
        {
            if (!IsOfBody(key.Slot) && IndexOf(key.Slot) is >= 0 and var index && index < colors.Count)
                attachment.Color = colors[index];
        }
    }

    /// <summary>The colours that an item was drawn with.</summary>
    public static List<Color> DefaultColorsOf(SkeletalJsonAsset asset)
    {
        var colors = new List<Color>();
        foreach (var slot in asset.Slots.Where(slot => slot.Name.Contains(SkeletalAvatarConstants.SlotPartColor, StringComparison.Ordinal)))
        {
            var index = IndexOf(slot.Name);
            while (colors.Count <= index)
                colors.Add(Color.Clear);
            if (index >= 0 && asset.Skins is [.., var skin])
                colors[index] = (skin.Find(slot.Name, slot.AttachmentName) ?? skin.FindAll(slot.Name).FirstOrDefault())?.Color ?? Color.White;
        }

        return colors;
    }
}
