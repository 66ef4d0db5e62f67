namespace Zephra.Net;

/// <summary>Where the settings come from that a fetch has ended with.</summary>
public enum ConfigOrigin
{
    /// <summary>There are none.</summary>
    Default,

    /// <summary>From an earlier fetch, perhaps of an earlier run.</summary>
    Cached,

    /// <summary>Fresh from the service.</summary>
    Remote,
}
