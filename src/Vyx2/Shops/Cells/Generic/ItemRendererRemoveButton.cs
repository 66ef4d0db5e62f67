using Engine.UI;

namespace Vyx2.Shops;

/// <summary>The button of a cell that takes its item off. It looks different for a selected item than for one that is only worn.</summary>
public sealed class ItemRendererRemoveButton : Component
{
    public event Action? Clicked;

    [Authored]
    private Button SelectedButton { get; set; } = null!;

    [Authored]
    private Button DeselectedButton { get; set; } = null!;

    public void UpdateView(IUsableItem item)
    {
        SelectedButton.SceneObject.SetActive(item.IsSelected);
        DeselectedButton.SceneObject.SetActive(!item.IsSelected && item.IsUsed);
    }

    protected override void OnCreated()
    {
        SelectedButton.Clicked.Add(() => Clicked?.Invoke());
        DeselectedButton.Clicked.Add(() => Clicked?.Invoke());
    }
}
