namespace Engine;

/// <summary>The names of object layers and sorting layers.</summary>
public sealed class LayerTable
{
    public const int UI = 5;

    private readonly Dictionary<int, string> names = new() { [0] = "Default", [UI] = "UI" };
    private readonly List<string> sorting;

    public LayerTable(IReadOnlyDictionary<int, string> names, IReadOnlyList<string> sortingLayers)
    {
        foreach (var (number, name) in names)
        {
            if (number is < 0 or > 31)
                throw new ArgumentException($"Layer \"{name}\" has the number {number}; layers run from 0 to 31.");
            this.names[number] = name;
        }

        sorting = [.. sortingLayers];
        if (!sorting.Contains("Default"))
            throw new ArgumentException("The sorting layers must have one named \"Default\".");
    }

    /// <summary>The number of an object layer, or -1 if the name is unknown.</summary>
    public int Number(string name)
    {
        foreach (var (number, known) in names)
        {
            if (known == name)
                return number;
        }

        return -1;
    }

    public string Name(int number) => names.GetValueOrDefault(number, "");

    /// <summary>A bit mask of the named object layers; unknown names are ignored.</summary>
    public int Mask(params ReadOnlySpan<string> layers)
    {
        var mask = 0;
        foreach (var name in layers)
        {
            var number = Number(name);
            if (number >= 0)
                mask |= 1 << number;
        }

        return mask;
    }

    /// <summary>The position of a sorting layer, counted from the back. Unknown names count as "Default".</summary>
    public int SortingRank(string name)
    {
        var rank = sorting.IndexOf(name);
        return rank >= 0 ? rank : sorting.IndexOf("Default");
    }
}
