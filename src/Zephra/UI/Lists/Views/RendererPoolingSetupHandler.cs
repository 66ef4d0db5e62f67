namespace Zephra.UI;

/// <summary>Uses renderers again that have left the view.</summary>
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
