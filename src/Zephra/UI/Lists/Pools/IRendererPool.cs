namespace Zephra.UI;

/// <summary>Keeps renderers of one class that nobody needs now.</summary>
public interface IRendererPool : IDisposable
{
    Task<IRenderer> GetNext(CancellationToken ct);

    /// <summary>Puts the renderer below a parent.</summary>
    Task<IRenderer> GetNext(Transform? parent, CancellationToken ct);

    void Return(IRenderer? item);
}
