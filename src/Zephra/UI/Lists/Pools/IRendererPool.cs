namespace Zephra.UI;

/// <summary>Keeps unused renderers of one class.</summary>
public interface IRendererPool : IDisposable
{
    Task<IRenderer> GetNext(CancellationToken ct);

    /// <summary>Returns a renderer that has been moved below a parent.</summary>
    Task<IRenderer> GetNext(Transform? parent, CancellationToken ct);

    void Return(IRenderer? item);
}
