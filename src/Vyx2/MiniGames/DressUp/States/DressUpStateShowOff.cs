/*
 * Hands the chosen outfits to the contestants on entry, and plays the applause three seconds later
 * if the state still lasts.
 */
namespace Vyx2.MiniGames;

/// <summary>The state in which the curtains open and show the outfits.</summary>
public sealed class DressUpStateShowOff(DressUpController controller) : DressUpStateAsyncBase(controller)
{
    public static readonly int TriggerShowoffPhase = Hash("showoff_phase");

    private const double SecondsUntilApplause = 3;

    public override void OnEnter()
    {
        base.OnEnter();
        Controller.SetStageTrigger(TriggerShowoffPhase);
        Contestants.ShowSelectedOutfit(GameValues.ClothesShowOff);
        // A player who joins in this phase has had no earlier state whose OnExit would have hidden
        // the menu.
        UiModel.ClothesMenuVisible = false;
        UiModel.SetThemeText("VYX2_DRESSUP_REVEAL_HEADER");
        UiModel.SetGameText(null);
        Applaud().Detach("Nobody applauded");
    }

    private async Task Applaud()
    {
        if (await IsStillThereAfter(SecondsUntilApplause))
            DressUpSounds.Play(DressUpSounds.SOUND_SHOWOFF_CROWD);
    }
}
