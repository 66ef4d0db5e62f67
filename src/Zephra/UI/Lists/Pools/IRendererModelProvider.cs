using System.ComponentModel;

namespace Zephra.UI;

/// <summary>The models of a grid. When <see cref="Count"/> changes, an event is raised and the grid updates itself.</summary>
public interface IRendererModelProvider : INotifyPropertyChanged
{
    int Count { get; }

    object? GetModelAt(int index);
}
