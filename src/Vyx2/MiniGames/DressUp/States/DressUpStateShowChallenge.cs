/*
 * Shows the theme on entry and plays the reveal sound 0.9 seconds later, unless the state has
 * ended by then.
 */
namespace Vyx2.MiniGames;

/// <summary>The state in which the theme of the round is revealed.</summary>
public sealed class DressUpStateShowChallenge(DressUpController controller) : DressUpStateAsyncBase(controller)
{
    public static readonly int TriggerShowChallenge = Hash("show_challenge");

    private const double SecondsUntilReveal = 0.9;

    public override void OnEnter()
    {
        base.OnEnter();
        UiModel.DressAsTextVisible = true;
        // The theme is finished text, not a translation key, hence translate: false; null leaves
        // the line empty.
        UiModel.SetThemeText(GameValues.Theme ?? "", translate: false);
        Controller.SetStageTrigger(TriggerShowChallenge);
        Contestants.ShowChallenge();
        PlayReveal().Detach("The theme came without its sound");
    }

    private async Task PlayReveal()
    {
        if (await IsStillThereAfter(SecondsUntilReveal))
            DressUpSounds.Play(DressUpSounds.SOUND_REVEAL);
    }
}
