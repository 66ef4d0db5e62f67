using Zephra.Assets;

namespace Zephra.UI;

/// <summary>A message that goes when the player has read it.</summary>
public class GenericInfoViewModel(ILocalizationManager localizationManager) : GenericPopupViewModel
{
    public GenericInfoViewModel WithContext(string headerKey, string bodyKey, string buttonKey)
    {
        Header = localizationManager.Translate(headerKey);
        Body1 = localizationManager.Translate(bodyKey);
        Accept = localizationManager.Translate(buttonKey);
        CornerDecoStyleName ??= BadNews.Deco(headerKey);
        return this;
    }

    public override void AcceptAction() => Close();
}
