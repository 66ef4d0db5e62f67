/*
 * Names the controller that AnimatorStyler loads; null leaves the animator unchanged.
 */
using Zephra.Assets;

namespace Zephra.UI;

public sealed class AnimatorStyleData : StyleData
{
    public AssetReferenceAnimatorController? AnimatorControllerReference { get; set; }
}
