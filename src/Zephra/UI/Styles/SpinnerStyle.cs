/*
 * Makes spinner settings a shared style that reports when it is read again.
 */
namespace Zephra.UI;

public sealed class SpinnerStyle : DataTypedStyle<SpinnerStyleData>;
