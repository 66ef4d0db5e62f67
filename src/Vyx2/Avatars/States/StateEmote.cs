namespace Vyx2.Avatars;

/// <summary>Plays an animation to its end. A looped animation repeats until another state is set.</summary>
public class StateEmote(string emoteName, bool looped, bool randomStart, bool randomTimeScale) : StateBase
{
    public string EmoteName { get; } = emoteName;

    public override void OnTransitionIn()
    {
        CurrentPhase = StatePhase.Update;
        var (machine, avatar) = (StateMachineController!, Avatar);
        avatar.OnEmoteBegan(EmoteName);
        avatar.PlayAnimation(EmoteName, looped, randomStart, randomTimeScale, outcome =>
        {
            // If the same emote has been started again, observers must not be told that it has ended.
            var isRestarted = machine.GetCurrentState() is StateEmote next && next != this && next.EmoteName == EmoteName;
            if (!isRestarted)
                avatar.OnEmoteEnded(EmoteName);
            if (outcome == PlayOutcome.Ended)
                CurrentPhase = StatePhase.TransitionOut;
        });
    }

    public override void OnTransitionOut() => StateEnded();
}
