using Engine.UI;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>What the cells of editors' shops share, owned or not: a name, two borders and a canvas that lifts the selected one over its neighbours.</summary>
public sealed class InWorldCell
{
    private const string SelectedBorderId = "873c7e1f-2c48-4bc2-98a0-2aee8fcf66ae";

    private readonly UILoadable cell;
    private readonly Ids ids;
    private readonly Canvas canvas;

    public InWorldCell(UILoadable cell, Ids ids, bool overrideSortOrder)
    {
        (this.cell, this.ids) = (cell, ids);
        cell.GetComponentById(ids.Spinner)?.Visible = false;
        canvas = Content.SceneObject.AddComponent<Canvas>();
        canvas.OverridesSorting = overrideSortOrder;
    }

    public UIBase? TagContainer => cell.GetComponentById(ids.TagContainer);

    private ContainerUI Content => cell.GetComponentById<ContainerUI>(ids.Content)!;

    public ItemRendererStateControllerBase CreateStateController() =>
        new(Content, cell.GetComponentById(SelectedBorderId)!.SceneObject, cell.GetComponentById(ids.InUseBorder)!.SceneObject);

    public void Show(VYXItemRelation item)
    {
        canvas.SortingOrder = item.IsSelected ? 1 : 0;
        cell.GetComponentById<TextUI>(ids.Name)!.SetValueOverride(item.DisplayName());
    }

    public sealed record Ids(string Content, string InUseBorder, string Name, string Spinner, string TagContainer);
}
