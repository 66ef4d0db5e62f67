/*
 * Public getters share one cached load, held in Loading together with the name of the season it
 * was started for. They reach it through GetSeason, which starts LoadConfig when the cache does
 * not fit and otherwise awaits the task already there. LoadConfig returns the config and the
 * currency that was enabled at that moment.
 */
namespace Vyx2.Quests;

/// <summary>Loads the currencies of the season. The active one is chosen once per season.</summary>
public static class SeasonalCurrencyHelper
{
    private const string AssetName = "seasonal_currencies_config";

    private static readonly StaticState<(string Season, Task<Season?> Task)?> Loading = new(() => null);

    /// <summary>The currencies of the season. Null if they could not be loaded; the next call tries again.</summary>
    public static async Task<SeasonalCurrencyConfig?> GetCurrencyConfig(CancellationToken ct) => (await GetSeason(ct))?.Config;

    public static async Task<string?> GetActiveCurrencyName(CancellationToken ct) => (await GetSeason(ct))?.Currency;

    public static async Task<CurrencyDefinition?> GetActiveCurrencyDefinition(CancellationToken ct) => await GetDefinitionByName(await GetActiveCurrencyName(ct), ct);

    public static async Task<CurrencyDefinition?> GetDefinitionByName(string? currencyName, CancellationToken ct) =>
        (await GetCurrencyConfig(ct))?.Entries.GetValueOrDefault(currencyName ?? "");

    /// <summary>The definition of a currency, or null if it is not the active one.</summary>
    public static async Task<CurrencyDefinition?> GetDefinitionIfActive(string? currencyName, CancellationToken ct) =>
        await GetActiveCurrencyName(ct) == currencyName ? await GetDefinitionByName(currencyName, ct) : null;

    private static async Task<Season?> GetSeason(CancellationToken ct)
    {
        // A new load starts if there is none yet, if the season's name has changed, or if the last
        // load ended with null. The task is stored before it is awaited, so callers that come
        // meanwhile share it.
        if (Loading.Value is not var (name, loading) || name != RunningSeason.Name || loading is { IsCompletedSuccessfully: true, Result: null })
            Loading.Value = (RunningSeason.Name, loading = LoadConfig());
        var season = await loading;
        // The token does not reach the shared load, so a caller that cancels does not stop it for
        // the others.
        ct.ThrowIfCancellationRequested();
        return season;
    }

    private static async Task<Season?> LoadConfig()
    {
        if (RunningSeason.Name.Length == 0)
            return null;

        var key = RunningSeason.KeyOf(AssetName);
        var loader = Managers.AssetManager.LoadAssetAsync<SeasonalCurrencyConfig>(key);
        if (await loader is { } config)
        {
            // On success the loader goes to the asset holder instead of being disposed here, as it
            // is after a failure.
            ServiceLocator.GetInstance<IAssetHolder>().KeepAlive(loader);
            // A season without an enabled currency still counts as loaded: Currency is null and
            // the next call does not load again.
            return new Season(config, config.TryGetEnabledCurrency(out var name, out _) ? name : null);
        }

        Report.Error($"Loading seasonal currency config ({key}) failed!\nError: {loader.ErrorMessage}");
        loader.Dispose();
        return null;
    }

    private sealed record Season(SeasonalCurrencyConfig Config, string? Currency);
}
