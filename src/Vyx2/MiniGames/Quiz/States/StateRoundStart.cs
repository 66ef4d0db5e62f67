/*
 * Writes the round's number into the stage's background text and plays the round's opening
 * animation. The constructor sets the text, so it is already in place when OnTransitionIn starts
 * the animation.
 */
using System.Globalization;
using Engine.Animation;
using Engine.Text;
using Vyx2.Core;

namespace Vyx2.MiniGames;

/// <summary>The state at the beginning of a round. It shows the number of the round on the stage.</summary>
public sealed class StateRoundStart : StateBase
{
    private const string RoundNumberReplaceString = "{0}";

    private static readonly int AnimationHashRoundStart = Animator.Hash(QuizConstants.RoundStart);

    private readonly Animator stageAnimator;

    public StateRoundStart(Animator stageAnimator, TextRenderer bgText, int round)
    {
        this.stageAnimator = stageAnimator;
        // The placeholder is replaced as plain text: for round 3, "{0}" becomes "3". A translation
        // without the placeholder is shown unchanged.
        bgText.Text = Managers.LocalizationManager.Translate(QuizConstants.RoundNumber)
            .Replace(RoundNumberReplaceString, round.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal);
    }

    public override void OnTransitionIn()
    {
        // The layer's index is looked up by name at each entry, so the animator needs its
        // controller by then.
        stageAnimator.Play(AnimationHashRoundStart, stageAnimator.Controller!.Layers.FindIndex(layer => layer.Name == QuizConstants.BackgroundTextLayer));
        base.OnTransitionIn();
    }
}
