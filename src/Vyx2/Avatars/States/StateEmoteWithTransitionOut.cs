namespace Vyx2.Avatars;

/// <summary>An emote that ends with another animation, as sitting ends with standing up. The next state waits for that.</summary>
public sealed class StateEmoteWithTransitionOut(string emoteName, string transitionOutEmoteName, bool looped, bool useRandomStart, bool useRandomTimeScale)
    : StateEmote(emoteName, looped, useRandomStart, useRandomTimeScale)
{
    private bool hasTriggeredTransitionOutAnimation;
    private bool hasLeft;

    public override void OnTransitionOut()
    {
        if (!hasTriggeredTransitionOutAnimation)
        {
            hasTriggeredTransitionOutAnimation = true;
            Avatar.PlayAnimation(transitionOutEmoteName, loop: false, done: _ => hasLeft = true);
        }

        if (hasLeft)
            StateEnded();
    }
}
