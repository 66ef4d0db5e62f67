/*
 * Carries the data that ButtonStyler receives when its label resolves to this style.
 */
namespace Zephra.UI;

public sealed class ButtonStyle : DataTypedStyle<ButtonStyleData>;
