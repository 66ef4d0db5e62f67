using Newtonsoft.Json;
using Vyx2.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>How the player has coloured and adjusted the things of a campaign before he had them.</summary>
public static class CampaignItemHelper
{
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

    public static void LoadColorChangesFromStorage(VYXItemRelation item)
    {
        if (Storage.TryLoad(DIAMOND_ITEMS_COLOR_CHANGES_KEY + item.Item.Id, out string json) && JsonConvert.DeserializeObject<List<string>>(json) is [_, ..] texts)
            item.Colors = [.. texts.Select(text => Color.TryParse("#" + text, out var color) ? color : (Color?)null).OfType<Color>()];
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
}
