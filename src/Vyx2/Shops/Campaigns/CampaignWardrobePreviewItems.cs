/*
 * Fills one container with the cells of a campaign's package. SetModel has to come first, because
 * both Create methods read the view model. CreateSharedRenderers rebuilds the currency cells and
 * shows or hides the VIP cell, while CreateItemRenderers builds the item cells of one gender per
 * call. Each gender has its own list, so the cells of the other one stay in the container,
 * inactive, and can be shown again without being rebuilt.
 */
using Engine.Particles;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The list of everything that comes with a campaign's package: items, currencies and the year of VIP.</summary>
public sealed class CampaignWardrobePreviewItems : Component
{
    private readonly List<CampaignWardrobeItemRenderer> boyItemRenderers = [];
    private readonly List<CampaignWardrobeItemRenderer> girlItemRenderers = [];
    private readonly List<SceneObject> currencyRenderers = [];
    private CampaignWardrobeViewModel viewModel = null!;

    /// <summary>Whether the next call of <see cref="CreateItemRenderers"/> replaces the cells even if their items are unchanged.</summary>
    [NotAuthored]
    public bool ResetRenderers { get; set; } = true;

    [Authored]
    private Template ItemRendererTemplate { get; set; } = null!;

    [Authored]
    private Template CurrencyRendererTemplate { get; set; } = null!;

    [Authored]
    private SceneObject OneYearVipRenderer { get; set; } = null!;

    [Authored]
    private Transform ContentContainer { get; set; } = null!;

    [Authored]
    private ParticleSystem CoinParticles { get; set; } = null!;

    [Authored]
    private ParticleSystem DiamondParticles { get; set; } = null!;

    public void SetModel(CampaignWardrobeViewModel model) => viewModel = model;

    public void CreateSharedRenderers()
    {
        // The old cells go first, so that a second call does not show each currency twice.
        currencyRenderers.ForEach(renderer => renderer.Destroy());
        currencyRenderers.Clear();
        // Members get a top-up instead of the year of VIP, so this cell is only for players
        // without membership, and only once a package is there.
        OneYearVipRenderer.SetActive(viewModel is { Package: not null, IsVip: false });
        if (viewModel.Package is not { } package)
            return;

        CreateCurrencyRenderer(Currencies.Soft, package.Contents.SoftCurrency, package.Sale, CoinParticles);
        CreateCurrencyRenderer(Currencies.Hard, package.Contents.HardCurrency, package.Sale, DiamondParticles);
    }

    /// <summary>Creates the cells of the items, the last item first. If the existing cells already show these items, they are kept.</summary>
    public void CreateItemRenderers(
        IReadOnlyList<VYXItemRelation> items,
        Action<VYXItemRelation> onColorPickerButton,
        Action<VYXItemRelation> onFaceAdjustmentButton,
        Action<VYXItemRelation, bool> onItemToggleValueChanged,
        Action<VYXItemRelation> onItemColorChanged)
    {
        // Runs before the early return below, so that cells which are kept become visible again
        // and lose their old state.
        HideOppositeGenderItemRenderers();
        var renderers = viewModel.IsBoy ? boyItemRenderers : girlItemRenderers;
        // The order counts too: the same items in another order are built anew.
        if (!ResetRenderers && renderers.Select(renderer => renderer.ItemRelation).SequenceEqual(items))
            return;

        renderers.ForEach(renderer => renderer.SceneObject.Destroy());
        renderers.Clear();
        foreach (var item in items)
        {
            var renderer = ItemRendererTemplate.Instantiate(ContentContainer).Get<CampaignWardrobeItemRenderer>()!;
            // Each new cell goes to the front of the container: items A, B, C appear as C, B, A.
            // The list itself keeps A, B, C, which the comparison above relies on.
            renderer.Transform.SiblingIndex = 0;
            renderer.ClickedColorPickerButton += onColorPickerButton;
            renderer.ClickedFaceAdjustmentButton += onFaceAdjustmentButton;
            renderer.ItemToggleValueChanged += onItemToggleValueChanged;
            renderer.RenderModel(item);
            if (viewModel.OwnedItems.Contains(item))
                renderer.MarkAsOwned();
            // Attached only after RenderModel and MarkAsOwned, so a colour change raised while the
            // cell is being set up does not reach the caller.
            renderer.ItemColorChanged += onItemColorChanged;
            renderers.Add(renderer);
        }

        ResetRenderers = false;
    }

    public void HideOppositeGenderItemRenderers()
    {
        foreach (var renderer in boyItemRenderers.Concat(girlItemRenderers))
        {
            // For a boys' cell Contains is true, so it is active if IsBoy is true; for a girls'
            // cell it is false, so it is active if IsBoy is false.
            renderer.SceneObject.SetActive(boyItemRenderers.Contains(renderer) == viewModel.IsBoy);
            renderer.ResetItemState();
        }
    }

    /// <summary>
    /// Adds no cell for an amount of zero or less. A click moves the particle system to the cell
    /// before playing it, because the system is not part of the cell.
    /// </summary>
    private void CreateCurrencyRenderer(string currency, int amount, Sale sale, ParticleSystem particles)
    {
        if (amount <= 0)
            return;

        var renderer = CurrencyRendererTemplate.Instantiate(ContentContainer).Get<CampaignWardrobeCurrencyRenderer>()!;
        renderer.SetModel(currency, amount, sale);
        renderer.ClickedRenderer += () =>
        {
            particles.Transform.Position = renderer.Transform.Position;
            particles.Play();
        };
        currencyRenderers.Add(renderer.SceneObject);
    }
}
