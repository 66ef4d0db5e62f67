namespace Zephra.UI;

/// <summary>Finds styles by id or label. A style of the game replaces the framework's style of the same id or label.</summary>
public sealed class StyleManager : DataManager
{
    private const string CoreStyles = "styles/ZephraCoreStyles";

    private readonly StyleSheet coreStyleSheet = new(CoreStyles);
    private readonly StyleSheet? gameStyleSheet =
        GameConfig.Instance?.UIConfig?.StylesFolderRelativeToResourcesPath is { Length: > 0 } path ? new StyleSheet(path) : null;

    /// <summary>Loads all styles again. Elements keep the styles that they already show.</summary>
    public override void RefreshData()
    {
        StyleFonts.Register();
        coreStyleSheet.ReloadData();
        gameStyleSheet?.ReloadData();
    }

    /// <param name="styleId">If null or empty, the result is null and no error is logged.</param>
    /// <param name="user">The component that needs the style; the error message names it.</param>
    public Style? GetStyle(string? styleId, Component? user = null)
    {
        if (string.IsNullOrEmpty(styleId))
            return null;

        if (gameStyleSheet?.TryGetStyle(styleId, out var style) == true || coreStyleSheet.TryGetStyle(styleId, out style))
            return style;

        Log.Error($"Could not find style with ID: {styleId} at all!{PlaceOf(user)}");
        return null;
    }

    /// <inheritdoc cref="GetStyle"/>
    public Style? GetStyleByLabel(string? styleLabel, Component? user = null)
    {
        if (string.IsNullOrEmpty(styleLabel))
            return null;

        if (gameStyleSheet?.TryGetStyleByLabel(styleLabel, out var style) == true || coreStyleSheet.TryGetStyleByLabel(styleLabel, out style))
            return style;

        Log.Error($"Could not find style with Label [{styleLabel}] anywhere!{PlaceOf(user)}");
        return null;
    }

    private static string PlaceOf(Component? user) => user is null ? "" : $" ({UIBase.PlaceOf(user)})";
}
