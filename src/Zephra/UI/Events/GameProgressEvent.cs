namespace Zephra.UI;

/// <summary>How far the login or the loading of a room has come, from 0 to 100.</summary>
public sealed class GameProgressEvent(int progress) : EventBase
{
    public int Progress { get; } = progress;
}
