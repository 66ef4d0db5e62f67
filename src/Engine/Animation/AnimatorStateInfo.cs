namespace Engine.Animation;

/// <summary>The present state of one layer of an animator.</summary>
/// <param name="Hash">The state's name as a number; see <see cref="Animator.Hash"/>.</param>
/// <param name="Length">Seconds that the state's clip takes once.</param>
/// <param name="NormalisedTime">How often the clip has played so far; the fraction is the progress of the present run.</param>
/// <param name="IsLooping">Whether the clip starts again at its end.</param>
public readonly record struct AnimatorStateInfo(int Hash, float Length, float NormalisedTime, bool IsLooping)
{
    public bool IsName(string name) => Hash == Animator.Hash(name);
}
