namespace Zephra.Assets;

/// <summary>When a repository is used.</summary>
public enum ActivationMode
{
    Never = 0,

    /// <summary>Not used if the content comes from this machine.</summary>
    RemoteOnly = 1,
    Always = 2,
}
