using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>The sign above the stage that shows the theme of the round.</summary>
public sealed class DressUpRoundTextsView : ViewModelView<DressUpViewModel>
{
    protected override bool OwnsViewModel => false;

    [Authored]
    private SceneObject TextDressUpAs { get; set; } = null!;

    [Authored]
    private TemplateLocalize TextTheme { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        Bind(nameof(model.ThemeLocaleProperties)).To(() => model.ThemeLocaleProperties.Show(TextTheme));
        Bind(nameof(model.DressAsTextVisible)).To(() => TextDressUpAs.SetActive(model.DressAsTextVisible));
    }
}
