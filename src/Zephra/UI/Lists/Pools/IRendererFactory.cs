namespace Zephra.UI;

/// <summary>Makes renderers of one class.</summary>
public interface IRendererFactory
{
    /// <summary>The name of the class.</summary>
    string RendererType { get; }

    Task<IRenderer> Create(CancellationToken ct);
}
