namespace Zephra.UI;

/// <summary>One class for all models.</summary>
public sealed class SimpleRendererTypeProvider(Type rendererType) : IRendererTypeProvider
{
    public Type GetTypeAt(int index) => rendererType;
}
