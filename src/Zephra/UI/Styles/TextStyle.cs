/*
 * Makes text settings a shared style and prepares their font and material whenever it is read.
 */
namespace Zephra.UI;

public sealed class TextStyle : DataTypedStyle<TextStyleData>
{
    protected override void OnRead()
    {
        Data.Font ??= StyleFonts.Text;
        // Must come before the base call, which raises Changed: listeners that ask for the
        // material there would otherwise get the one built from the old settings.
        Data.ClearMaterial();
        base.OnRead();
    }
}
