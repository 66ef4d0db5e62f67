namespace Zephra.UI;

/// <summary>Says which patch assets change a screen on which devices.</summary>
public sealed class Patch
{
    public string Id { get; private set; } = "";

    /// <summary>The id of the patch whose style this one replaces; null if it replaces none.</summary>
    public string? OverridesId { get; internal set; }

    public string LoadableId { get; private set; } = "";

    public UILayoutPatch? Phone { get; private set; }

    public UILayoutPatch? Tablet { get; private set; }

    public UILayoutPatch? Desktop { get; private set; }

    public UILayoutPatch? StyleOnly { get; private set; }

    public Patch? OverridenBy { get; internal set; }

    /// <summary>The layout patch for a device. Desktops use the landscape one whatever the shape of their window.</summary>
    public string? GetLayoutPatch(bool isDesktop, bool isPhone, bool isTablet, bool isLandscape)
    {
        if (isDesktop)
            return Desktop?.LandscapePatchPath;
        if (isTablet)
            return Tablet?.Get(isLandscape);
        return isPhone ? Phone?.Get(isLandscape) : null;
    }

    /// <summary>The style of the last patch in the chain of overrides that has one.</summary>
    public string? GetStylePatchWithOverride()
    {
        var style = StyleOnly?.LandscapePatchPath;
        for (var next = OverridenBy; next is not null; next = next.OverridenBy)
            style = next.StyleOnly?.LandscapePatchPath ?? style;
        return style;
    }

    internal void Parse(Dictionary<string, object?> data)
    {
        Id = data.GetString("id") ?? "";
        OverridesId = data.GetString("overrides-id") is { Length: > 0 } id ? id : null;
        LoadableId = data.GetString("loadable-id") ?? "";
        Phone = Read("phone-patches");
        Tablet = Read("tablet-patches");
        Desktop = Read("desktop-patches");
        StyleOnly = Read("style-patches");
        OverridenBy = null;

        UILayoutPatch? Read(string key) => UILayoutPatch.From(data.GetObject(key) as Dictionary<string, object?>);
    }
}
