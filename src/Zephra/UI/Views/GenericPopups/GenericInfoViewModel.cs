/*
 * Translates three keys into the header, body and button text of a popup whose accept action
 * closes it.
 */
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>A message with one button, which closes it.</summary>
public class GenericInfoViewModel(ILocalizationManager localizationManager) : GenericPopupViewModel
{
    public GenericInfoViewModel WithContext(string headerKey, string bodyKey, string buttonKey)
    {
        Header = localizationManager.Translate(headerKey);
        Body1 = localizationManager.Translate(bodyKey);
        Accept = localizationManager.Translate(buttonKey);
        // A style that is already set wins over the one derived from the header key.
        CornerDecoStyleName ??= BadNews.DecorationOf(headerKey);
        return this;
    }

    public override void AcceptAction() => Close();
}
