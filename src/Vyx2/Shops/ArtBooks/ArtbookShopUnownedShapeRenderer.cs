/*
 * Compares the player's level with a level from a config that loads after the cell is set up.
 * Until it arrives, the gating button covers the cell without showing the lock graphics;
 * OnLevelGatingConfigLoaded then shows or hides both together. A click on the button explains the
 * required level.
 */
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The cell of a shape, which is locked until the player has reached a level.</summary>
public sealed class ArtbookShopUnownedShapeRenderer : ArtbookShopUnownedItemRenderer
{
    private ArtbookLevelGatingConfig? levelGatingConfig;

    public void OnLevelGatingConfigLoaded(ArtbookLevelGatingConfig config)
    {
        levelGatingConfig = config;
        // Missing experience data counts as level 0. If config.Shapes is 5, level 4 is locked and
        // level 5 is not.
        var isLocked = (DataModels.Get<Experience>().ExperienceData?.Level ?? 0) < config.Shapes;
        LevelGatingText!.SetValueOverride($"{config.Shapes}");
        LevelGatingGraphicsContainer!.Visible = LevelGatingButton!.Visible = isLocked;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        LevelGatingGraphicsContainer!.Visible = false;
        LevelGatingButton!.Visible = true;
        LoadConfig().Detach("Shapes stay locked");
    }

    protected override void OnClickedLevelGatingButton()
    {
        // Before the config has loaded there is no level to name, so the click does nothing.
        if (levelGatingConfig is null)
            return;

        GenericPopupBuilder.Create()
            .WithHeader("VYX2_EARNMOREFAME")
            .WithBody("VYX2_ARTBOOKS_SHAPES_LOCKED", [levelGatingConfig.Shapes])
            .WithAcceptButton("OK")
            .WithCloseOnOverlayClick()
            .Build()
            .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None)
            .Detach("The player was not told why shapes are locked");
    }

    private async Task LoadConfig()
    {
        using var loader = Managers.AssetManager.LoadAssetAsync<ArtbookLevelGatingConfig>("artbook_levelgating_config");
        // The cell may have been removed while the config was loading.
        if (await loader is { } config && this.IsAlive())
            OnLevelGatingConfigLoaded(config);
    }
}
