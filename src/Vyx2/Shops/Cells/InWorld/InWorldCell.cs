using Engine.UI;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The common part of the cells in editors' shops: name, borders, and a canvas that draws the selected cell above the others.</summary>
public sealed class InWorldCell
{
    private readonly UILoadable cell;
    private readonly Ids ids;

    public InWorldCell(UILoadable cell, Ids ids)
    {
        this.cell = cell;
        this.ids = ids;
        cell.GetComponentById(ids.Spinner)?.Visible = false;
    }

    public UIBase? TagContainer => cell.GetComponentById(ids.TagContainer);

    private ContainerUI Content => cell.Part<ContainerUI>(ids.Content);

    public ItemRendererStateControllerBase CreateStateController() =>
        new(Content, cell.Part(ids.SelectedBorder).SceneObject, cell.Part(ids.InUseBorder).SceneObject);

    public void Show(VYXItemRelation item)
    {
        cell.Part<TextUI>(ids.Name).SetValueOverride(item.DisplayName());

        // While it loads, a cell is outside its list and below no canvas. A canvas added there would grow to the size of the screen.
        if (cell.GetCanvas() is null)
            return;

        Content.SceneObject.GetOrAdd<Canvas>().SortingOrder = item.IsSelected ? 1 : 0;
    }

    public sealed record Ids(
        string Content, string InUseBorder, string Name, string Spinner, string TagContainer, string SelectedBorder = GenericShopCell.OutlineSelected);
}
