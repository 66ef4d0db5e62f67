using Engine.Animation;

namespace Zephra.Social;

/// <summary>Gives the room back while a bubble closes, and ends the bubble.</summary>
public sealed class ActivityBarCloseBubbleBehaviour : StateBehaviour
{
    protected override void OnEnter(Animator animator, AnimatorStateInfo state, int layer) =>
        animator.SceneObject.GetInParents<ActivityBarItemRenderer>()?.OnActivityBubbleClosing(state.Length);

    protected override void OnExit(Animator animator, AnimatorStateInfo state, int layer) => animator.SceneObject.GetInParents<ActivityBubble>()?.Close();
}
