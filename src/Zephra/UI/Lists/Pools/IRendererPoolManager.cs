namespace Zephra.UI;

/// <summary>Hands out renderers of any class. A reused renderer still has the model that it showed last.</summary>
public interface IRendererPoolManager : IDisposable
{
    Task<IRenderer> GetNext(Type rendererType, CancellationToken ct);

    Task<IRenderer> GetNext(Type rendererType, Transform? parent, CancellationToken ct);

    void ReturnToPool(IRenderer item);
}
