/*
 * Makes mask settings a shared style with change notices from its base.
 */
namespace Zephra.UI;

public sealed class MaskStyle : DataTypedStyle<MaskStyleData>;
