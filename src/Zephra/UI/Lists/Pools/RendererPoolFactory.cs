/*
 * Joins manager, pool and factory: when a manager made here first needs a renderer class, it calls
 * CreateLoadableRendererPool, which gives that class its own factory.
 */
namespace Zephra.UI;

/// <summary>Creates pools for renderers that have layout files.</summary>
public static class RendererPoolFactory
{
    public static IRendererPool CreateLoadableRendererPool(Type rendererType, Transform parent) =>
        new RendererPool(new LoadableRendererFactory(rendererType), parent);

    public static IRendererPoolManager CreateLoadableRendererPoolManager(Transform parent) =>
        new SimpleRendererPoolManager(parent, CreateLoadableRendererPool);
}
