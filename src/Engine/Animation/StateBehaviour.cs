namespace Engine.Animation;

/// <summary>Code that runs when an animator enters or leaves a state.</summary>
[Authored]
public abstract class StateBehaviour
{
    protected internal virtual void OnEnter(Animator animator, AnimatorStateInfo state, int layer)
    {
    }

    protected internal virtual void OnExit(Animator animator, AnimatorStateInfo state, int layer)
    {
    }
}
