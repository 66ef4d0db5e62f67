namespace Zephra.UI;

public enum LoadableState
{
    Idle = 0,
    Loading = 1,
    Loaded = 2,

    /// <summary>The screen is closed; its scene object is destroyed at the end of the frame.</summary>
    Destroying = 3,

    /// <summary>The screen has no content any more. It can be loaded again if its scene object still exists.</summary>
    Destroyed = 4,
    Failed = 5,
}
