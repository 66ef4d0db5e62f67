/*
 * Keeps the colours, size, spacing and angle that a player chose for an item in the storage
 * service, with one entry for each kind of change and item id, so copies with the same id share
 * them. StoreAsItIs writes the entries from one copy, UpdateItemsIfCustomized applies them to
 * others, and RemoveChangesFromStorage clears them. Nothing is cached here; each access asks the
 * service locator for the storage.
 */
using Newtonsoft.Json;
using Vyx2.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Stores how the player has coloured and adjusted the items of a campaign before he receives them.</summary>
public static class CampaignItemHelper
{
    /// <summary>
    /// The item id is appended directly to each of these prefixes, so id 42 gives
    /// "DIAMOND_ITEMS_COLOR_CHANGES42". Entries saved under an old prefix are no longer found once
    /// it changes.
    /// </summary>
    public const string DIAMOND_ITEMS_COLOR_CHANGES_KEY = "DIAMOND_ITEMS_COLOR_CHANGES";
    public const string DIAMOND_ITEMS_SIZE_CHANGES_KEY = "DIAMOND_ITEMS_SIZE_CHANGES";
    public const string DIAMOND_ITEMS_SPACING_CHANGES_KEY = "DIAMOND_ITEMS_SPACING_CHANGES";
    public const string DIAMOND_ITEMS_ANGLE_CHANGES_KEY = "DIAMOND_ITEMS_ANGLE_CHANGES";

    private static IStorageService Storage => ServiceLocator.GetInstance<IStorageService>();

    public static void UpdateItemsIfCustomized(IEnumerable<VYXItemRelation> items)
    {
        foreach (var item in items)
        {
            LoadColorChangesFromStorage(item);
            LoadAdjustableItemChangesFromStorage(item);
        }
    }

    /// <summary>
    /// Stores a JSON array of what ToHex returns. ReadColors puts "#" before each text, so both
    /// ends must change together.
    /// </summary>
    public static void SaveColorChangesToStorage(VYXItemRelation item) =>
        Storage.Save(DIAMOND_ITEMS_COLOR_CHANGES_KEY + item.Item.Id, JsonConvert.SerializeObject(item.Colors.Select(color => color.ToHex())));

    /// <summary>
    /// The checks are independent because one item can be adjustable in several ways.
    /// </summary>
    public static void SaveAdjustableItemChangesToStorage(IItemRelation item)
    {
        if (item is IAdjustableContentWithSize sized)
            Storage.Save(DIAMOND_ITEMS_SIZE_CHANGES_KEY + item.Item.Id, sized.Size);
        if (item is IAdjustableContentWithSpacing spaced)
            Storage.Save(DIAMOND_ITEMS_SPACING_CHANGES_KEY + item.Item.Id, spaced.Spacing);
        if (item is IAdjustableContentWithAngle angled)
            Storage.Save(DIAMOND_ITEMS_ANGLE_CHANGES_KEY + item.Item.Id, angled.Angle);
    }

    public static void RemoveColorChangesFromStorage(VYXItemRelation item) => Storage.Remove(DIAMOND_ITEMS_COLOR_CHANGES_KEY + item.Item.Id);

    /// <summary>Removes the stored colours, sizes, spacings and angles of the item.</summary>
    public static void RemoveChangesFromStorage(VYXItemRelation item)
    {
        RemoveColorChangesFromStorage(item);
        // Removes all three entries without asking what the item supports.
        foreach (var key in (string[])[DIAMOND_ITEMS_SIZE_CHANGES_KEY, DIAMOND_ITEMS_SPACING_CHANGES_KEY, DIAMOND_ITEMS_ANGLE_CHANGES_KEY])
            Storage.Remove(key + item.Item.Id);
    }

    /// <summary>Stores the current look of this copy, so that the player receives the item with that look.</summary>
    public static void StoreAsItIs(VYXItemRelation item)
    {
        SaveAdjustableItemChangesToStorage(item);
        // Default colours in the default order are not stored. The old entry is removed instead,
        // or the next load would bring back an earlier choice.
        if (item.Colors.SequenceEqual(item.DefaultColors))
            RemoveColorChangesFromStorage(item);
        else
            SaveColorChangesToStorage(item);
    }

    /// <summary>Applies the stored colours. If there are none, or they cannot be read, the item keeps its colours.</summary>
    public static void LoadColorChangesFromStorage(VYXItemRelation item)
    {
        // The pattern needs at least one readable colour. OwnColors becomes the defaults followed
        // by the stored colours, so two of each give four entries.
        if (Storage.TryLoad(DIAMOND_ITEMS_COLOR_CHANGES_KEY + item.Item.Id, out string json) && ReadColors(json) is [_, ..] colors)
            (item.Colors, item.OwnColors) = (colors, [.. item.DefaultColors, .. colors]);
    }

    public static void LoadAdjustableItemChangesFromStorage(IItemRelation item)
    {
        if (item is IAdjustableContentWithSize sized && Storage.TryLoad(DIAMOND_ITEMS_SIZE_CHANGES_KEY + item.Item.Id, out float size))
            sized.Size = size;
        if (item is IAdjustableContentWithSpacing spaced && Storage.TryLoad(DIAMOND_ITEMS_SPACING_CHANGES_KEY + item.Item.Id, out float spacing))
            spaced.Spacing = spacing;
        if (item is IAdjustableContentWithAngle angled && Storage.TryLoad(DIAMOND_ITEMS_ANGLE_CHANGES_KEY + item.Item.Id, out float angle))
            angled.Angle = angle;
    }

    private static List<Color> ReadColors(string json)
    {
        try
        {
            // Unreadable texts become null and are dropped, so later colours move up: if the
            // second of three is unreadable, the third takes its place.
            return [.. (JsonConvert.DeserializeObject<string[]>(json) ?? []).Select(text => Color.TryParse("#" + text, out var color) ? color : (Color?)null).OfType<Color>()];
        }
        catch (JsonException)
        {
            // The empty list fails the caller's pattern, which leaves the item unchanged.
            return [];
        }
    }
}
