using Zephra.UI;

namespace Zephra.Shops;

/// <summary>Lets the factory that a shop's configuration names choose the cell for each model.</summary>
public sealed class ShopRendererTypeProvider(IRendererModelProvider modelProvider, string? factory) : IRendererTypeProvider
{
    private readonly IItemListFactoryRendererBase rendererFactory =
        RendererClasses.Find(factory) is { } type && type.IsAssignableTo(typeof(IItemListFactoryRendererBase))
            ? (IItemListFactoryRendererBase)Activator.CreateInstance(type)!
            : new ShopRendererFactory();

    public Type GetTypeAt(int index) => rendererFactory.GetRendererTypeBasedOnModel(modelProvider.GetModelAt(index)!) ?? typeof(ShopInstanceItemRenderer);
}
