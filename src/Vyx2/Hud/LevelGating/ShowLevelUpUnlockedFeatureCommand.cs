/*
 * Announces an unlocked feature by handing Show to INotices as a notice of the kind Level. Execute
 * does not wait for it.
 */
using Zephra.UI;

namespace Vyx2.Hud;

public sealed class ShowLevelUpUnlockedFeatureCommand(LevelGatingLevelUpPopupSettings settings, int level) : Command
{
    public override void Execute() =>
        ServiceLocator.GetInstance<INotices>().Show(NoticeKind.Level, static _ => Task.FromResult(true), Show).Detach("A new feature was not announced");

    private async Task Show(CancellationToken token)
    {
        // Without a view there is nothing to fill, and the notice ends here.
        if (await Managers.ViewManager.OpenTemplateAsync<FeatureUnlockedPopupView>(settings.TemplateName, nameof(UIConfig.FixedLayers.Back), token) is not { } view)
            return;

        view.ViewModel = new FeatureUnlockedPopupViewModel
        {
            TextLocale = settings.TextLocale,
            CloseButtonLocale = settings.CloseButtonLocale,
            GoToFeatureLocale = settings.GoToFeatureLocale,
            LockLevel = level,
            GoToFeatureButtonCommand = settings.GoToFeatureCommand,
        };
        // The picture loads while the popup is already open and appears through the view's
        // binding.
        view.ViewModel.LoadImage(settings.ImageName);
        // Keeps the task running until the popup closes, so that the notice lasts as long as the
        // popup.
        await view.UntilClosed(token);
    }
}
