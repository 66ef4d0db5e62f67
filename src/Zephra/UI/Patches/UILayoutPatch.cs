/*
 * Pairs the landscape and portrait asset keys read from one JSON object; without that object there
 * is no record, and either key may be null.
 */
namespace Zephra.UI;

/// <summary>The patch assets of one kind of device.</summary>
public sealed record UILayoutPatch(string? LandscapePatchPath, string? PortraitPatchPath)
{
    public string? Get(bool isLandscape) => isLandscape ? LandscapePatchPath : PortraitPatchPath;

    internal static UILayoutPatch? From(Dictionary<string, object?>? data) =>
        data is null ? null : new UILayoutPatch(data.GetString("landscape"), data.GetString("portrait"));
}
