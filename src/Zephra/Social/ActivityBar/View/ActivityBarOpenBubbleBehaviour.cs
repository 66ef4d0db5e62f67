using Engine.Animation;

namespace Zephra.Social;

/// <summary>Widens the space beside the player while a bubble's opening animation plays.</summary>
public sealed class ActivityBarOpenBubbleBehaviour : StateBehaviour
{
    protected override void OnEnter(Animator animator, AnimatorStateInfo state, int layer) => animator.SceneObject.GetInParents<ActivityBarItemRenderer>()
        ?.OnActivityBubbleOpening(state.Length * (1f - state.NormalisedTime), ((RectTransform)animator.Transform.Parent!).Width);
}
