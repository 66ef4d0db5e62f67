/*
 * Shows an item's picture in a list cell and gives the cell's button to the clickable base class.
 * SetupComponents finds both controls by id, and the other methods then fill or clear the picture.
 */
using Zephra.Shops;
using Zephra.UI;

namespace Zephra.Avatars;

/// <summary>A cell with the picture of an item to wear.</summary>
public sealed class AvatarInstanceItemRenderer : ItemListRendererClickable
{
    private const string Picture = "70058d3e-3eb3-4bc2-9b19-411025589fd9";
    private const string ItemButton = "9401e30c-8e3e-4249-9c8d-e5493de4afd2";

    private GameContentSnapshotUI? snapshot;

    public override string GetResourceId() => "avatar_customizer_item_renderer";

    public override void RenderModel()
    {
        // A path such as "looks/hat.png" is passed on as "hat". Without a path the picture is
        // cleared, so that the previous model's does not remain.
        if (Model is IContentWithSnapshot { Snapshot: { Length: > 0 } path })
            snapshot?.Show(Path.GetFileNameWithoutExtension(path));
        else
            snapshot?.Clean();
    }

    public override void Reset()
    {
        snapshot.OrNull()?.Clean();
        base.Reset();
    }

    protected override void SetupComponents()
    {
        snapshot = GetComponentById<GameContentSnapshotUI>(Picture);
        // Assigned before the base method runs, so that it already finds the button.
        Button = GetComponentById<ButtonUI>(ItemButton)?.Button;
        base.SetupComponents();
    }
}
