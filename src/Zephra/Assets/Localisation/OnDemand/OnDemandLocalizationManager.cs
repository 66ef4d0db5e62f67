/*
 * Downloads texts per source through registered providers and keeps them in memory. LoadData first
 * joins a download of the source that is already running, then returns if the stored texts are
 * fresh, and otherwise starts a download. Lookups never download: they read what is stored,
 * whatever its age or language, so LoadData has to come first.
 */
using System.Diagnostics.CodeAnalysis;
using ContentFormat;

namespace Zephra.Assets;

public class OnDemandLocalizationManager<T> : IOnDemandLocalizationManager<T>
    where T : struct, Enum
{
    /// <summary>Seconds after which the texts are downloaded again when they are needed.</summary>
    public const int CacheLife = 1200;

    private readonly Dictionary<T, ILocalizationDataProvider> providers = [];
    private readonly Dictionary<T, LoadedTexts> loaded = [];
    /// <summary>
    /// Holds only downloads that are still running; Download removes its own entry when it ends.
    /// </summary>
    private readonly Dictionary<T, Task> loadingTasks = [];

    public void RegisterProvider(T source, ILocalizationDataProvider provider) => providers[source] = provider;

    public async Task LoadData(T source, CancellationToken cancellationToken)
    {
        while (loadingTasks.TryGetValue(source, out var running))
        {
            try
            {
                // The token ends only this caller's wait, not the shared download. Other errors of
                // the download reach each waiting caller.
                await running.WaitAsync(cancellationToken);
                return;
            }
            catch (OperationCanceledException) when (!cancellationToken.IsCancellationRequested)
            {
                // The caller that started this download has cancelled it, so the others start a new one.
            }
        }

        var language = Managers.LocalizationManager.Language.SelectedLanguageIso;
        if (IsFresh(source, language) || !providers.TryGetValue(source, out var provider))
            return;

        var loading = Download(source, provider, language, cancellationToken);
        // A download that ended at once has already run its removal. Storing it now would leave a
        // finished task here, and later calls would wait for that instead of loading again.
        if (!loading.IsCompleted)
            loadingTasks[source] = loading;
        await loading;
    }

    public bool HasData(T source) => loaded.ContainsKey(source);

    public bool TryGetValue(T source, string key, [NotNullWhen(true)] out string? value)
    {
        value = null;
        return loaded.TryGetValue(source, out var texts) && texts.ByKey.TryGetValue(key, out value);
    }

    /// <summary>
    /// Texts in the same language that are 1199 seconds old are still used; at 1200 seconds, or
    /// after a change of language, they are downloaded again.
    /// </summary>
    private bool IsFresh(T source, string language) =>
        loaded.TryGetValue(source, out var texts) && texts.Language == language && (App.Clock.UtcNow - texts.At).TotalSeconds < CacheLife;

    /// <summary>Stores the texts before the task ends, so that all who wait for it find them.</summary>
    private async Task Download(T source, ILocalizationDataProvider provider, string language, CancellationToken cancellationToken)
    {
        try
        {
            // A null answer stores nothing and keeps older texts, so the next LoadData asks the
            // provider again.
            if (await provider.GetData(language, cancellationToken) is { } file)
                loaded[source] = new LoadedTexts(LanguageFile.Read(file), language, App.Clock.UtcNow);
        }
        finally
        {
            // Also runs after a failure or cancellation, and before the task ends, so a waiting
            // caller that tries again does not find this download.
            loadingTasks.Remove(source);
        }
    }

    private sealed record LoadedTexts(IReadOnlyDictionary<string, string> ByKey, string Language, DateTime At);
}
