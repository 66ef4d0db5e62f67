/*
 * Makes outline settings a shared style that image styles can reference.
 */
namespace Zephra.UI;

public sealed class StyleOutlineEffect : DataTypedStyle<StyleOutlineEffectData>;
