/*
 * Lets AnimatorStyler reach its data, because ApplyStyleId casts to this base type.
 */
namespace Zephra.UI;

public sealed class AnimatorStyle : DataTypedStyle<AnimatorStyleData>;
