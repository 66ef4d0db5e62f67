namespace Zephra.UI;

/// <summary>Gives renderers of any class. They come with the model that they showed last.</summary>
public interface IRendererPoolManager : IDisposable
{
    Task<IRenderer> GetNext(Type rendererType, CancellationToken ct);

    Task<IRenderer> GetNext(Type rendererType, Transform? parent, CancellationToken ct);

    void ReturnToPool(IRenderer item);
}
