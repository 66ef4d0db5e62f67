using Zephra.UI;

namespace Vyx2.Hud;

public sealed class ShowLevelUpUnlockedFeatureCommand(LevelGatingLevelUpPopupSettings settings, int level) : Command
{
    private readonly IViewManager viewManager = ServiceLocator.GetInstance<IViewManager>();

    public override void Execute() => Show().Detach("A new feature was not announced");

    private async Task Show()
    {
        if (await viewManager.OpenTemplateAsync<FeatureUnlockedPopupView>(settings.TemplateName, nameof(UIConfig.FixedLayers.Back), CancellationToken.None) is not { } view)
            return;

        view.ViewModel = new FeatureUnlockedPopupViewModel
        {
            TextLocale = settings.TextLocale,
            CloseButtonLocale = settings.CloseButtonLocale,
            GoToFeatureLocale = settings.GoToFeatureLocale,
            LockLevel = level,
            GoToFeatureButtonCommand = settings.GoToFeatureCommand,
        };
        view.ViewModel.LoadImage(settings.ImageName);
    }
}
