namespace Engine.Animation;

/// <summary>Where a layer of an animator stands.</summary>
/// <param name="Hash">See <see cref="Animator.Hash"/>.</param>
/// <param name="Length">Seconds that the state takes once.</param>
/// <param name="NormalisedTime">Runs of the state so far; the fraction is the place in the present one.</param>
/// <param name="IsLooping">Whether the clip starts again at its end.</param>
public readonly record struct AnimatorStateInfo(int Hash, float Length, float NormalisedTime, bool IsLooping)
{
    public bool IsName(string name) => Hash == Animator.Hash(name);
}
