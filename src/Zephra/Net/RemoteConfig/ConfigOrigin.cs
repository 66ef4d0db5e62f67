namespace Zephra.Net;

/// <summary>The source of the settings that are in use after a fetch.</summary>
public enum ConfigOrigin
{
    /// <summary>No settings could be loaded; every reader uses its defaults.</summary>
    Default,

    /// <summary>The settings of an earlier fetch, perhaps from an earlier run of the program.</summary>
    Cached,

    /// <summary>New settings from the service.</summary>
    Remote,
}
