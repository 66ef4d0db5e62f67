using System.Globalization;

namespace Zephra.Shops;

public static class ItemDisplayExtensions
{
    /// <summary>The key with which the item's picture is loaded; empty if it has no picture.</summary>
    public static string SnapshotKey(this IContentWithSnapshot content) => Path.GetFileNameWithoutExtension(content.Snapshot) ?? "";

    public static string Text(this ListingPrice price) => price.SalesPrice.ToString("0.##", CultureInfo.CurrentCulture);
}
