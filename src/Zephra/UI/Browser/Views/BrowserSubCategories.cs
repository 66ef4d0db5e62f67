/*
 * Shows the subcategory tabs of a browser and adapts their bar to the number of tabs. Bindings
 * pass the model's properties to the renderer view, the layout group and the animator, and a click
 * on a tab runs the model's change command. Scrolling sideways and sliding away with the list are
 * switched separately.
 */
using System.Numerics;
using Engine.Text;
using Engine.UI;

namespace Zephra.UI;

public sealed class BrowserSubCategories : ViewModelView<BrowserSubcategoriesViewModel>
{
    private RendererSetupHandler? rendererSetup;

    [Authored]
    private ItemRendererView RendererView { get; set; } = null!;

    /// <summary>The bar that holds the tabs.</summary>
    [Authored]
    private RectTransform MainContainer { get; set; } = null!;

    [Authored]
    private LineGroup Layout { get; set; } = null!;

    [Authored]
    private SubCategoriesAnimator Animator { get; set; } = null!;

    /// <summary>Scrolls tabs that do not fit beside each other.</summary>
    [Authored]
    private ScrollView ScrollRect { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        if (rendererSetup is null)
        {
            rendererSetup = new RendererSetupHandler(RendererView);
            // Added only together with the set-up, so that a second view model does not subscribe
            // again.
            RendererView.RenderersRefreshed += () => TextGraphic.SizeAlike([.. RendererView.GetAllInChildren<TextGraphic>()]);
        }

        Bind(nameof(model.Subcategories)).To(ShowSubcategories);
        Bind(nameof(model.Layout)).To(ShowLayout);
        Bind(nameof(model.SelectedIndex)).To(() => RendererView.SelectedIndex = model.SelectedIndex);
        Bind(nameof(model.HideWithOneSubcategory)).To(ShowOrHide);
        Bind(nameof(model.RendererAddress)).To(() =>
        {
            if (model.RendererAddress.Length > 0)
                rendererSetup.SetupRenderers(model.RendererAddress, Lifetime);
        });
        if (model.ChangeSubCategoryCommand is { } command)
            Bind(RendererView).To(command);
    }

    protected override void Release()
    {
        base.Release();
        rendererSetup?.Dispose();
    }

    /// <summary>Shows the tabs; a single tab fills the whole bar.</summary>
    private void ShowSubcategories()
    {
        var tabs = ViewModel!.Subcategories;
        RendererView.ModelsSource = tabs;
        var content = ScrollRect.Content!;
        if (content.SceneObject.Get<SizeFitter>() is not { } fitter)
            return;

        // With one tab the fitter must be off, or it could overwrite the width set below.
        fitter.Enabled = tabs.Count != 1;
        if (!fitter.Enabled)
            content.SizeDelta = content.SizeDelta with { X = MainContainer.Width };
    }

    private void ShowLayout()
    {
        if (ViewModel!.Layout is not { } layout)
            return;

        var padding = layout.SubCategoryPadding;
        (Layout.Padding, Layout.Spacing) = (padding, layout.SubCategorySpacing);
        // The bar must hold the padding too: height 60 with 5 above and below gives 70.
        // BrowserViewBase adds the same values to the grid's top padding, so change both together.
        MainContainer.SizeDelta = MainContainer.SizeDelta with { Y = layout.SubcategoryHeight + padding.Along(1) };
        Animator.Reset();
    }

    private void ShowOrHide()
    {
        var model = ViewModel!;
        var hasSeveral = model.Subcategories.Count > 1;
        // Several tabs enable both parts. With one or none the flag decides: if true, the animator
        // is off and the bar hidden; if false, the bar stays and its content is fixed at the
        // start.
        ScrollRect.Enabled = hasSeveral || model.HideWithOneSubcategory;
        Animator.Enabled = hasSeveral || !model.HideWithOneSubcategory;
        // Hide comes after disabling, because the animator's OnDisabled puts the bar back to 0.
        if (!Animator.Enabled)
            Animator.Hide();
        if (!ScrollRect.Enabled)
            ScrollRect.Content!.AnchoredPosition = Vector2.Zero;
    }
}
