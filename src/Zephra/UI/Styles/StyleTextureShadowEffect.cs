/*
 * Makes texture shadow settings a shared style that image styles can reference.
 */
namespace Zephra.UI;

public sealed class StyleTextureShadowEffect : DataTypedStyle<StyleTextureShadowEffectData>;
