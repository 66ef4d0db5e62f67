using Engine.Animation;

namespace Zephra.Social;

/// <summary>While a bubble's closing animation plays, shrinks the space beside the player; then closes the bubble.</summary>
public sealed class ActivityBarCloseBubbleBehaviour : StateBehaviour
{
    protected override void OnEnter(Animator animator, AnimatorStateInfo state, int layer) =>
        animator.SceneObject.GetInParents<ActivityBarItemRenderer>()?.OnActivityBubbleClosing(state.Length);

    protected override void OnExit(Animator animator, AnimatorStateInfo state, int layer) => animator.SceneObject.GetInParents<ActivityBubble>()?.Close();
}
