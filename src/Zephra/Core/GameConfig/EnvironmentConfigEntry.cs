namespace Zephra.Core;

/// <summary>A backend: its addresses, and the names and keys with which this game identifies itself there.</summary>
[Authored]
public sealed class EnvironmentConfigEntry
{
    public string? EnvironmentId { get; set; }

    /// <summary>The initial addresses, for a build that does not ask a discovery service.</summary>
    public TextAsset? MainUrlsFile { get; set; }

    public string? UrlEU { get; set; }

    public string? UrlUS { get; set; }

    public string? GameId { get; set; }

    /// <summary>The id of this client at the token service.</summary>
    public string? ClientId { get; set; }

    public string? ClientSecret { get; set; }

    /// <summary>Decrypts the framework's configuration, together with the vector. Both are in base64.</summary>
    public string? ConfigurationKey { get; set; }

    public string? ConfigurationVector { get; set; }

    /// <summary>The secret for signing uploaded creations.</summary>
    public string? UGCSalt { get; set; }

    public string? PaymentsCountry { get; set; }

    public string? PaymentsGameReference { get; set; }

    /// <summary>The address of the remote-configuration service.</summary>
    public string? EngineServicesUrl { get; set; }

    /// <summary>The environment's name at the remote-configuration service.</summary>
    public string? EngineEnvironmentName { get; set; }

    public string? EngineEnvironmentId { get; set; }

    public string? LoggerUrlEU { get; set; }

    public string? LoggerUrlUS { get; set; }

    /// <summary>The secret for signing sign-up requests.</summary>
    public string? UserCreationSalt { get; set; }
}
