/*
 * Binds the category tabs of a browser to their view model. The model's properties flow into the
 * renderer view and the layout group, while a click on a tab runs the model's change command. The
 * renderer set-up is created with the first view model and reused for later ones.
 */
using Engine.UI;

namespace Zephra.UI;

public sealed class BrowserCategories : ViewModelView<BrowserCategoriesViewModel>
{
    private RendererSetupHandler? rendererSetup;

    [Authored]
    private ItemRendererView RendererView { get; set; } = null!;

    [Authored]
    private LineGroup Layout { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        rendererSetup ??= new RendererSetupHandler(RendererView);
        Bind(nameof(model.Categories)).To(() => RendererView.ModelsSource = model.Categories);
        Bind(nameof(model.SelectedIndex)).To(() => RendererView.SelectedIndex = model.SelectedIndex);
        // A null layout keeps the padding and spacing that are already set.
        Bind(nameof(model.Layout)).To(() =>
        {
            if (model.Layout is { } layout)
                (Layout.Padding, Layout.Spacing) = (layout.CategoryPadding, layout.CategorySpacing);
        });
        Bind(nameof(model.RendererAddress)).To(() => rendererSetup.SetupRenderers(model.RendererAddress, Lifetime));
        if (model.ChangeCategoryCommand is { } command)
            Bind(RendererView).To(command);
    }

    protected override void Release()
    {
        base.Release();
        rendererSetup?.Dispose();
    }
}
