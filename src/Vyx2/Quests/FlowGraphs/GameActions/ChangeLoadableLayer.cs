/*
 * Finds the open screen by its id and moves its overlay, then the screen itself, under the named
 * layer; without such a screen it leaves before the layer is looked up.
 */
namespace Vyx2.Quests;

/// <summary>Moves an open screen and its overlay to another layer.</summary>
public sealed class ChangeLoadableLayer : ActionUnit
{
    private readonly ValueInput<string> loadableId;
    private readonly ValueInput<string> layerName;

    public ChangeLoadableLayer()
        : base("inputTrigger", "outputTrigger")
    {
        loadableId = AddValueInput("LoadableId", "");
        layerName = AddValueInput("LayerName", "Back");
    }

    protected override void Run()
    {
        if (Managers.UIManager.GetFirstInstanceOf(loadableId.Value) is not { } screen)
            return;

        var layer = Managers.UIManager.GetLayer(layerName.Value);
        // A screen that has no overlay is moved alone.
        screen.OverlaySettings?.Overlay.OrNull()?.Transform.SetParent(layer);
        screen.Transform.SetParent(layer);
    }
}
