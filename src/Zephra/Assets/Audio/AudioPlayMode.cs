namespace Zephra.Assets;

public enum AudioPlayMode
{
    /// <summary>Repeats until it is stopped.</summary>
    Loop = 1,

    /// <summary>Plays to its end. All such sounds of an object share one source, so a single one cannot be changed or stopped.</summary>
    NoLoop = 2,

    /// <summary>Plays once, but can be faded, changed or stopped before the end.</summary>
    NoLoopStoppable = 3,
}
