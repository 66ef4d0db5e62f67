/*
 * Finds the build's entry among the configured backends and passes on its settings. Each property
 * searches the list again through CurrentEnvironment, so changes to EnvironmentElements take
 * effect at once. Addresses also go through AddressOf, which fills in the backend of this run;
 * other values are returned as they stand. Without a matching entry, each read reports an error
 * and gives null.
 */
namespace Zephra.Core;

/// <summary>The backends that a build knows. It uses the one with the id "BUILD_PRODUCTION".</summary>
[Authored]
public sealed class EnvironmentConfig
{
    private const string BuildEnvironmentId = "BUILD_PRODUCTION";

    public EnvironmentConfigEntry?[] EnvironmentElements { get; set; } = [];

    public EnvironmentConfigEntry? CurrentEnvironment => GetEnvironmentForEnvironmentId(BuildEnvironmentId);

    public TextAsset? MainUrlsFile => CurrentEnvironment?.MainUrlsFile;

    public string? DiscoveryUrlEU => AddressOf(CurrentEnvironment?.UrlEU);

    public string? DiscoveryUrlUS => AddressOf(CurrentEnvironment?.UrlUS);

    public string? GameId => CurrentEnvironment?.GameId;

    public string? ClientId => CurrentEnvironment?.ClientId;

    public string? ClientSecret => CurrentEnvironment?.ClientSecret;

    public string? ConfigurationKey => CurrentEnvironment?.ConfigurationKey;

    public string? ConfigurationVector => CurrentEnvironment?.ConfigurationVector;

    public string? UGCSalt => CurrentEnvironment?.UGCSalt;

    public string? PaymentsCountry => CurrentEnvironment?.PaymentsCountry;

    public string? PaymentsGameReference => CurrentEnvironment?.PaymentsGameReference;

    public string? EngineServicesUrl => AddressOf(CurrentEnvironment?.EngineServicesUrl);

    public string? EngineEnvironmentName => CurrentEnvironment?.EngineEnvironmentName;

    public string? EngineEnvironmentId => CurrentEnvironment?.EngineEnvironmentId;

    public string? LoggerUrlEU => AddressOf(CurrentEnvironment?.LoggerUrlEU);

    public string? LoggerUrlUS => AddressOf(CurrentEnvironment?.LoggerUrlUS);

    public string? UserCreationSalt => CurrentEnvironment?.UserCreationSalt;

    public string? EnvironmentId() => CurrentEnvironment?.EnvironmentId;

    public string? EnvironmentIdDevelopment() => EnvironmentId();

    /// <summary>
    /// The first entry with the id wins, so a later duplicate is ignored. Ids must match exactly,
    /// including capital letters. Empty places in the list are tolerated.
    /// </summary>
    public EnvironmentConfigEntry? GetEnvironmentForEnvironmentId(string? environmentId)
    {
        foreach (var entry in EnvironmentElements)
        {
            if (entry?.EnvironmentId == environmentId)
                return entry;
        }

        Report.Error("EnvironmentConfig.GetEnvironmentForEnvironmentId - Environment not found");
        return null;
    }

    /// <summary>
    /// Resolves at each read, so a later change of BackendAddress.Value is followed: "{backend}/eu"
    /// becomes that value and "/eu". A null setting stays null, since Resolve needs a text.
    /// </summary>
    private static string? AddressOf(string? setting) => setting is null ? null : BackendAddress.Resolve(setting);
}
