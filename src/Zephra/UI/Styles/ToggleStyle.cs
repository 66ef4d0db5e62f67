/*
 * Makes toggle settings a shared style with change notices from its base.
 */
namespace Zephra.UI;

public sealed class ToggleStyle : DataTypedStyle<ToggleStyleData>;
