/*
 * Compares this build with the oldest one that the backend accepts. RunInternal stores both
 * numbers in AppManager, lets it decide, and for a refused build publishes an event and throws to
 * end the step. ProcessGameVersioning also uses GetMinimumVersion, and PrepareCoreAssetsStep also
 * uses LoadTexts.
 */
using System.Globalization;
using Newtonsoft.Json;
using Zephra.Assets;
using Zephra.Net;

namespace Zephra.Startup;

/// <summary>Stops the start if the backend no longer accepts this build. Only done on platforms whose store has newer builds.</summary>
public sealed class CheckGameVersionStep() : BootstrapStepBase(nameof(CheckGameVersionStep))
{
    protected override async Task RunInternal(CancellationToken token)
    {
        var app = Managers.AppManager;
        var build = GameConfig.GetBuildNumber();
        // Stored before the platform is checked, so the build number is known even where the
        // comparison is skipped.
        app.SetCurrentBuildNumber(build);
        ServiceLocator.GetInstance<IDeviceInfo>().ApplicationBuildId = build.ToString(CultureInfo.InvariantCulture);
        if (!Platform.SupportsForceUpdate())
            return;

        app.SetMinimumRequiredBuildNumber(await GetMinimumVersion(token));
        if (!app.GameNeedsToBeUpdated())
            return;

        // Awaited before the event is published, so that the message to the player can find its
        // texts.
        await LoadTexts(token);
        ServiceLocator.GetInstance<IEventBus>().Publish(new AppEvent(AppEventType.GAME_NEEDS_UPDATE, ""));
        throw new UserPromptException("Game needs to be updated");
    }

    /// <summary>
    /// Throws if the request fails, the status is 400 or higher, or the text is empty, so an
    /// unknown minimum is not taken for 0.
    /// </summary>
    internal static async Task<int> GetMinimumVersion(CancellationToken token)
    {
        var answer = await Services.GameConfigurationService.GetGameConfigurationRequest(Platform.OSName).TrySend(token);
        var text = (answer as HttpResponseDataText)?.Text;
        // A text with a MinimumVersion of 120 gives 120. An object without that property gives 0,
        // the default of an int, and the JSON text null gives 0 through the last operator.
        if (answer is { Success: true, StatusCode: < 400 } && !string.IsNullOrEmpty(text))
            return JsonConvert.DeserializeObject<ExternalGameConfiguration>(text)?.MinimumVersion ?? 0;

        // Only a successful answer without text gets this hint. In the other cases the status code
        // and the error message have to explain the failure.
        var reason = answer is { Success: true, StatusCode: < 400 } ? " 'result.Text' was empty." : "";
        throw new ServiceException(
            $"The oldest version that may play is not known.{reason} Url: '{answer?.Url}'. Status code: '{answer?.StatusCode}'. ErrorMessage: '{answer?.ErrorMessage}'");
    }

    /// <summary>Loads the texts of the machine's country. Without them, the player goes on and reads their keys.</summary>
    internal static Task LoadTexts(CancellationToken token)
    {
        var texts = Managers.LocalizationManager;
        var language = texts.Language.GetLanguageByCountry(CountryModel.GetDefaultCountryModel().Region.ToLowerInvariant());
        var loaded = new TaskCompletionSource();
        texts.LoadLanguage(language, () => loaded.TrySetResult(), () => loaded.TrySetResult());
        // A cancellation ends only the waiting, because the load itself gets no token.
        return loaded.Task.WaitAsync(token);
    }

    private sealed class ExternalGameConfiguration
    {
        public int MinimumVersion { get; set; }
    }
}
