/*
 * Copies the models at construction, so later changes to the source sequence do not show.
 */
namespace Zephra.UI;

/// <summary>Provides a fixed set of models.</summary>
public sealed class SimpleRendererModelProvider(IEnumerable<object> models) : ObservableObject, IRendererModelProvider
{
    private readonly List<object> models = [.. models];

    public int Count => models.Count;

    /// <summary>
    /// As uint, -1 exceeds any count and yields null.
    /// </summary>
    public object? GetModelAt(int index) => (uint)index < (uint)models.Count ? models[index] : null;
}
