namespace Zephra.Core;

/// <summary>A backend: where it is, and the names and keys that it knows this game by.</summary>
[Authored]
public sealed class EnvironmentConfigEntry
{
    public string? EnvironmentId { get; set; }

    /// <summary>The first addresses, for a build that does not ask a discovery service.</summary>
    public TextAsset? MainUrlsFile { get; set; }

    public string? UrlEU { get; set; }

    public string? UrlUS { get; set; }

    public string? GameId { get; set; }

    /// <summary>The name of this client at the token service.</summary>
    public string? ClientId { get; set; }

    public string? ClientSecret { get; set; }

    /// <summary>Opens the framework configuration, as the next; both are base64.</summary>
    public string? ConfigurationKey { get; set; }

    public string? ConfigurationVector { get; set; }

    /// <summary>Signs uploaded creations.</summary>
    public string? UGCSalt { get; set; }

    public string? PaymentsCountry { get; set; }

    public string? PaymentsGameReference { get; set; }

    /// <summary>The remote-configuration service.</summary>
    public string? EngineServicesUrl { get; set; }

    /// <summary>The environment's name at that service.</summary>
    public string? EngineEnvironmentName { get; set; }

    public string? EngineEnvironmentId { get; set; }

    public string? LoggerUrlEU { get; set; }

    public string? LoggerUrlUS { get; set; }

    /// <summary>Signs sign-up requests.</summary>
    public string? UserCreationSalt { get; set; }
}
