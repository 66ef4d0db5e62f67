using Engine.Animation;

namespace Zephra.Social;

/// <summary>Makes room beside a player while his bubble opens.</summary>
public sealed class ActivityBarOpenBubbleBehaviour : StateBehaviour
{
    protected override void OnEnter(Animator animator, AnimatorStateInfo state, int layer) => animator.SceneObject.GetInParents<ActivityBarItemRenderer>()
        ?.OnActivityBubbleOpening(state.Length * (1f - state.NormalisedTime), ((RectTransform)animator.Transform.Parent!).Width);
}
