using Engine.Skeletons;

namespace Vyx2.Avatars;

/// <summary>Colours a skeleton's slots. A slot's name contains the number of its colour, and whether the body or the item defines it.</summary>
public static class SlotColors
{
    /// <summary>Returns the index of the slot's colour; -1 if the slot is not coloured.</summary>
    public static int IndexOf(string slot) => slot is [.., >= '1' and <= '9' and var digit] ? digit - '1' : -1;

    public static bool IsOfBody(string slot) => slot.Contains(SkeletalAvatarConstants.SlotPartSkinColor, StringComparison.Ordinal);

    /// <param name="skin">The skin to colour.</param>
    /// <param name="colors">The skin colour and the nail colour. Slots with a higher number use the skin colour.</param>
    public static void ColorBody(Skin skin, IReadOnlyList<Color> colors)
    {
        foreach (var (key, attachment) in skin.Attachments)
        {
            if (IsOfBody(key.Slot) && IndexOf(key.Slot) is >= 0 and var index)
                attachment.Color = colors[index < colors.Count ? index : 0];
        }
    }

    /// <summary>Colours the parts of an item. Parts without a matching colour keep their own.</summary>
    public static void ColorItem(Skin skin, IReadOnlyList<Color> colors)
    {
        foreach (var (key, attachment) in skin.Attachments)
        {
            if (!IsOfBody(key.Slot) && IndexOf(key.Slot) is >= 0 and var index && index < colors.Count)
                attachment.Color = colors[index];
        }
    }

    /// <summary>Returns the colours in which an item was drawn.</summary>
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
