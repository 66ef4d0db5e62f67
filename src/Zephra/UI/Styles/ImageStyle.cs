/*
 * Makes image settings a shared style that other styles can reference.
 */
namespace Zephra.UI;

public sealed class ImageStyle : DataTypedStyle<ImageStyleData>;
