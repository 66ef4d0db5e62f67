using System.Globalization;

namespace Zephra.Shops;

public static class ItemDisplayExtensions
{
    /// <summary>The key under which its picture is loaded; empty where it has none.</summary>
    public static string SnapshotKey(this IContentWithSnapshot content) => Path.GetFileNameWithoutExtension(content.Snapshot) ?? "";

    public static string Text(this ListingPrice price) => price.SalesPrice.ToString("0.##", CultureInfo.CurrentCulture);
}
