namespace Vyx2.Shops;

/// <summary>A table whose columns and rows have labels.</summary>
[Authored]
public sealed class Array2D<T>
{
    public string[] ColumnLabels { get; set; } = [];

    public string[] RowLabels { get; set; } = [];

    public T[][] Rows { get; set; } = [];

    public T GetElementAt(int x, int y) => Rows[y][x];

    /// <summary>Returns the element for two labels, in either order. An empty label means the first column or row.</summary>
    public T? GetElementWithLabels(string? label1, string? label2) =>
        (Find(label1, label2) ?? Find(label2, label1)) is var (x, y) ? GetElementAt(x, y) : default;

    private static int IndexOf(string[] labels, string? label) => string.IsNullOrEmpty(label) ? 0 : Array.IndexOf(labels, label);

    private (int X, int Y)? Find(string? column, string? row) => (IndexOf(ColumnLabels, column), IndexOf(RowLabels, row)) is ( >= 0, >= 0) cell ? cell : null;
}
