/*
 * Makes shadow settings a shared style that image styles can reference.
 */
namespace Zephra.UI;

public sealed class StyleShadowEffect : DataTypedStyle<StyleShadowEffectData>;
