namespace Zephra.Net;

/// <summary>The reason why no connection to a server was made.</summary>
public enum ConnectionProblem
{
    None,

    /// <summary>No machine has this name.</summary>
    UnknownName,

    /// <summary>The machine is off, or no program answers there at this port.</summary>
    NobodyListens,

    /// <summary>The certificate does not prove that this is the right server.</summary>
    Untrusted,

    Other,
}
