/*
 * Loads the styles of one folder and indexes them by id and by label. It starts empty, so lookups
 * fail until ReloadData or AddStyle has run. StyleManager keeps one sheet for the framework and,
 * if configured, one for the game.
 */
namespace Zephra.UI;

/// <summary>All styles below a folder of the content.</summary>
public sealed class StyleSheet(string pathRelativeToResources)
{
    private readonly Dictionary<string, Style> byId = [];
    private readonly Dictionary<string, Style> byLabel = [];

    public IReadOnlyDictionary<string, Style> StylesDictionary => byId;

    public IReadOnlyDictionary<string, Style> StylesDictionaryByLabel => byLabel;

    /// <summary>
    /// Clears first, because AddStyle keeps existing entries: otherwise old styles would stay and
    /// their reloaded versions would be reported as duplicates.
    /// </summary>
    public void ReloadData()
    {
        byId.Clear();
        byLabel.Clear();
        foreach (var style in App.Resources.LoadAll<Style>(pathRelativeToResources))
            AddStyle(style);
    }

    /// <summary>If two styles have the same id or label, the first one keeps it.</summary>
    public void AddStyle(Style style)
    {
        // The two indexes are filled independently. If styles labelled "x" and "y" share an id,
        // the second is reported but can still be found by its label.
        if (!byId.TryAdd(style.Id, style))
            Report.Error($"Add Style :: Failed - {style.Name} has the same id as {byId[style.Id].Name}");
        if (!byLabel.TryAdd(style.Label, style))
            Report.Error($"Add Style By Label :: Failed - {style.Name} Duplicated");
    }

    /// <summary>
    /// The key must not be null, as the dictionary throws then; StyleManager filters out null and
    /// empty ids beforehand.
    /// </summary>
    public bool TryGetStyle(string styleId, out Style? style) => byId.TryGetValue(styleId, out style);

    public bool TryGetStyleByLabel(string styleLabel, out Style? style) => byLabel.TryGetValue(styleLabel, out style);
}
