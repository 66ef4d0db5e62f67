namespace Zephra.UI;

/// <summary>Sets up a view so that renderers which have left it are reused.</summary>
public sealed class RendererPoolingSetupHandler(IItemRendererView rendererView) : RendererSetupHandler(rendererView)
{
    private ItemRendererPool? pool;

    public override void Dispose()
    {
        pool?.Dispose();
        pool = null;
        base.Dispose();
    }

    protected override void UseFactory(IItemRendererFactory newFactory)
    {
        pool = new ItemRendererPool(newFactory, RendererView.Container);
        RendererView.UnmakeRenderer = pool.ReturnInstance;
        RendererView.MakeRenderer = pool.GetInstance;
    }
}
