using System.ComponentModel;

namespace Zephra.UI;

/// <summary>The models of a grid. A change of <see cref="Count"/> is announced, and the grid follows it.</summary>
public interface IRendererModelProvider : INotifyPropertyChanged
{
    int Count { get; }

    object? GetModelAt(int index);
}
