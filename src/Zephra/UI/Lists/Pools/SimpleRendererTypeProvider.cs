namespace Zephra.UI;

/// <summary>Uses the same class of renderers for all models.</summary>
public sealed class SimpleRendererTypeProvider(Type rendererType) : IRendererTypeProvider
{
    public Type GetTypeAt(int index) => rendererType;
}
