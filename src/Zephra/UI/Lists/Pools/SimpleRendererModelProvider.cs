namespace Zephra.UI;

/// <summary>Models that stay as they are.</summary>
public sealed class SimpleRendererModelProvider(IEnumerable<object> models) : ObservableObject, IRendererModelProvider
{
    private readonly List<object> models = [.. models];

    public int Count => models.Count;

    public object? GetModelAt(int index) => (uint)index < (uint)models.Count ? models[index] : null;
}
