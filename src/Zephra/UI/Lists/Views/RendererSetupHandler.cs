namespace Zephra.UI;

/// <summary>Loads the template with which a view shows its models.</summary>
public class RendererSetupHandler(IItemRendererView rendererView) : IDisposable
{
    private VariantRendererFactory? factory;

    protected IItemRendererView RendererView => rendererView;

    /// <summary>Loads and uses the template at an address. A later call replaces an earlier one, even if that is still loading.</summary>
    public void SetupRenderers(string rendererAddress, CancellationToken token) =>
        LoadAndUse(rendererAddress, token).Detach("A list has nothing to show its models with");

    public virtual void Dispose()
    {
        factory?.Dispose();
        factory = null;
        GC.SuppressFinalize(this);
    }

    protected virtual void UseFactory(IItemRendererFactory newFactory) => rendererView.MakeRenderer = newFactory.CreateInstance;

    private async Task LoadAndUse(string rendererAddress, CancellationToken token)
    {
        Dispose();
        rendererView.MakeRenderer = null;
        var own = factory = new VariantRendererFactory(Managers.AssetManager, rendererView.Container);
        await own.LoadTemplate(rendererAddress);
        if (token.IsCancellationRequested || own != factory)
            return;
        if (!own.HasTemplate)
            throw new FileNotFoundException($"There is no renderer template {rendererAddress}.");

        rendererView.BindRenderer = (renderer, index) => ((IObjectItemRenderer)renderer).SetModel(rendererView.ModelsSource[index]!);
        UseFactory(own);
    }
}
