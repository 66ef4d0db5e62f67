namespace Zephra.UI;

public enum LoadableState
{
    Idle = 0,
    Loading = 1,
    Loaded = 2,

    /// <summary>Closed; the scene object goes at the end of the frame.</summary>
    Destroying = 3,

    /// <summary>Empty. A screen whose scene object is still there can be loaded again.</summary>
    Destroyed = 4,
    Failed = 5,
}
