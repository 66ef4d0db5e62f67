/*
 * Connects the close button and the islands once the view model is there, and disconnects them on
 * release.
 */
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>The map on which the player chooses an island.</summary>
public sealed class TheStarGulfView : ViewModelView<TheStarGulfViewModel>
{
    public List<MapPiece> IslandMaps { get; set; } = [];

    public Button CloseButton { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        CloseButton.Clicked.Add(Close);
        IslandMaps.ForEach(island => island.SetupMap(ViewModel!));
    }

    protected override void Release()
    {
        // Disposing also tells quest lookups that are still running to leave their buttons alone.
        IslandMaps.ForEach(island => island.Dispose());
        CloseButton.Clicked.RemoveAll();
        base.Release();
    }
}
