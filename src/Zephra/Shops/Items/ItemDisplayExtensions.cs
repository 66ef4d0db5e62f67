namespace Zephra.Shops;

public static class ItemDisplayExtensions
{
    /// <summary>The key with which the item's picture is loaded; empty if it has no picture.</summary>
    public static string SnapshotKey(this IContentWithSnapshot content) => Path.GetFileNameWithoutExtension(content.Snapshot) ?? "";

    /// <summary>Writes an amount of coins or diamonds with the separators of the player's country.</summary>
    public static string FormatAmount(this decimal amount) => amount.ToString("#,0.##", DateFormat.GetCultureInfo());

    public static string Text(this ListingPrice price) => price.SalesPrice.FormatAmount();
}
