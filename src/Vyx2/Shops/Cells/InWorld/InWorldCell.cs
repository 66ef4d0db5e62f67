/*
 * Looks up by id the parts that owned and unowned cells have in common, so that both renderers can
 * delegate to one helper. A renderer creates it during setup, takes its state controller from it,
 * and calls Show at each render.
 */
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The common part of the cells in editors' shops: name and borders.</summary>
public sealed class InWorldCell
{
    private readonly UILoadable cell;
    private readonly Ids ids;

    public InWorldCell(UILoadable cell, Ids ids)
    {
        this.cell = cell;
        this.ids = ids;
        // Optional: a layout without a spinner is accepted.
        cell.GetComponentById(ids.Spinner)?.Visible = false;
    }

    public UIBase? TagContainer => cell.GetComponentById(ids.TagContainer);

    public ItemRendererStateControllerBase CreateStateController() =>
        new(cell.Part<ContainerUI>(ids.Content), cell.Part(ids.SelectedBorder).SceneObject, cell.Part(ids.InUseBorder).SceneObject);

    public void Show(VYXItemRelation item) => cell.Part<TextUI>(ids.Name).SetValueOverride(item.DisplayName());

    public sealed record Ids(
        string Content, string InUseBorder, string Name, string Spinner, string TagContainer, string SelectedBorder = GenericShopCell.OutlineSelected);
}
